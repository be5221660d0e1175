import { StyleSheet, Text } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { navigate } from '@/navigation/rootNavigation';

import { useConversation } from '../conversation/context';
import { INSET, RowButton, useRow } from './row';
import { useSenderLine } from './useSenderLine';

/** The name above a message: on every post in a channel, elsewhere only on the first message of a run. */
export function NameLine({ startsRun }: { startsRun: boolean }) {
  const { kind, isInterestBased } = useConversation();
  const line = useSenderLine(useRow().message.user);
  if (!line?.text || !(startsRun || kind.name === 'channel')) return null;

  const { text, color, userID } = line;
  const words = (
    <Text numberOfLines={1} style={[styles.name, { color }]}>
      {text}
    </Text>
  );
  if (!userID) return words;
  return (
    <RowButton
      hitSlop={12}
      onPress={() => navigate(isInterestBased ? 'PeopleProfile' : 'Profile', { userID })}
      style={styles.button}
    >
      {words}
    </RowButton>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', maxWidth: '100%' },
  name: { ...fontStyles.CircularStdMedium, paddingHorizontal: INSET, paddingTop: 2, fontSize: 13, lineHeight: 18 },
});
