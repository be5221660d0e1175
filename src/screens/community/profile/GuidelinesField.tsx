import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { FormGroup } from '@/components/forms/FormGroup';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { setGuidelines } from '@/state/slices/community';
import { store } from '@/state/store';

type Props = { value: string; saved: string; onChange: (text: string) => void };

/**
 * The guidelines screen edits the text in the store. The unsaved text stays there only while that screen is open, so
 * that no other screen shows guidelines that were discarded or refused.
 */
export function GuidelinesField({ value: text, saved, onChange }: Props) {
  const navigation = useNavigation();
  const lentTo = useRef<{ communityId?: string }>(undefined);

  const takeBack = useEffectEvent(() => {
    const lent = lentTo.current;
    lentTo.current = undefined;
    const { community_id, meta_data } = store.getState().community;
    if (!lent || lent.communityId !== community_id) return;
    onChange(meta_data?.guidelines ?? text);
    store.dispatch(setGuidelines({ guidelines: saved }));
  });

  useEffect(() => {
    const stopListening = navigation.addListener('focus', () => takeBack());
    return () => {
      stopListening();
      takeBack();
    };
  }, [navigation]);

  function edit() {
    lentTo.current = { communityId: store.getState().community.community_id };
    store.dispatch(setGuidelines({ guidelines: text }));
    navigate('CommunityGuidelines');
  }

  return (
    <FormGroup
      title="Community Guidelines"
      action={<Button label={text ? 'Modify Guidelines' : 'Add Guidelines'} onPress={edit} quiet />}
    >
      <ScrollView nestedScrollEnabled tabIndex={0} style={styles.box} contentContainerStyle={styles.content}>
        <Text style={[textStyles.body, !text && styles.placeholder]}>{text || 'Add Community Guidelines'}</Text>
      </ScrollView>
    </FormGroup>
  );
}

const PADDING = 12;

const styles = StyleSheet.create({
  box: { height: 5 * textStyles.body.lineHeight + 2 * PADDING, borderRadius: 12, backgroundColor: palette.itemSep },
  content: { paddingVertical: PADDING, paddingHorizontal: 16 },
  placeholder: { color: palette.hint },
});
