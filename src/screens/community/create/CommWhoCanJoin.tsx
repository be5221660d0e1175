import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GradientButton } from '@/components/buttons/GradientButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { navigate, popTo } from '@/navigation/rootNavigation';

import { writeDraft } from './draft';
import { BackRow, Sentence, Step } from './Step';

const ACCESS_TYPES = [
  {
    value: 'anyone-with-link',
    title: 'Anyone with the link',
    note: ['Everyone who has the community link', 'can join'],
    nextStep: 'CommunityStartReady',
  },
  {
    value: 'on-request',
    title: 'On request',
    note: ["User's will have to wait for your approval", 'before joining the community'],
    nextStep: 'CommunityQuestions',
  },
] as const;

export default function CommWhoCanJoin() {
  const [chosen, setChosen] = useState<(typeof ACCESS_TYPES)[number]>(ACCESS_TYPES[0]);

  function next() {
    writeDraft({ communityJoinType: chosen.value });
    navigate(chosen.nextStep);
  }

  return (
    <Step
      top={<BackRow onBack={() => popTo('CommunityPaid')} />}
      title="Who can join this community"
      footer={<GradientButton label="Next" disabled={false} onPress={next} />}
    >
      {ACCESS_TYPES.map((access) => (
        <Touchable
          key={access.value}
          role="radio"
          label={access.title}
          accessibilityHint={access.note.join(' ')}
          aria-checked={access === chosen}
          onPress={() => setChosen(access)}
          style={[styles.card, access === chosen && styles.chosen]}
        >
          <Ionicons
            name={access === chosen ? 'radio-button-on' : 'radio-button-off'}
            size={24}
            color={themeColors.primary_color}
          />
          <View style={styles.texts}>
            <Text style={textStyles.heading}>{access.title}</Text>
            <Sentence parts={[...access.note]} />
          </View>
        </Touchable>
      ))}
    </Step>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  chosen: { borderColor: themeColors.primary_color },
  texts: { flex: 1, gap: 4 },
});
