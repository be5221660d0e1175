import { StyleSheet, Text } from 'react-native';

import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

/** A field's label with a red asterisk. `note` follows the asterisk. */
export function RequiredLabel({ text, note, isMarked = true }: { text: string; note?: string; isMarked?: boolean }) {
  const wording = useWording();
  return (
    <Text style={textStyles.label}>
      {wording(text)}
      {isMarked && <Text style={styles.mark}>*{note ? <Text style={styles.note}> {note}</Text> : null}</Text>}
    </Text>
  );
}

const styles = StyleSheet.create({ mark: { color: palette.danger }, note: { fontSize: 12 } });
