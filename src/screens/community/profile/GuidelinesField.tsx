import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { FormGroup } from '@/components/forms/FormGroup';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import type { CommunityRoutes } from '@/navigation/params/community';
import { navigate } from '@/navigation/rootNavigation';

type Props = { value: string; onChange: (text: string) => void };

/** The text is edited on a screen of its own, which hands it back. */
export function GuidelinesField({ value: text, onChange }: Props) {
  const { params } = useRoute<RouteProp<CommunityRoutes, 'CommunityProfile'>>();
  const take = useEffectEvent(() => {
    if (params?.guidelines !== undefined) onChange(params.guidelines);
  });
  useEffect(() => take(), [params]);

  return (
    <FormGroup
      title="Community Guidelines"
      action={
        <Button
          label={text ? 'Modify Guidelines' : 'Add Guidelines'}
          onPress={() => navigate('CommunityGuidelines', { unsaved: text })}
          quiet
        />
      }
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
