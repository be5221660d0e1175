import { StyleSheet } from 'react-native';

import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';

/** Margin around the page's content. */
export const MARGIN = 25;

export const Note = ({ children }: { children: string }) => <Text style={styles.note}>{children}</Text>;

const styles = StyleSheet.create({
  note: { marginTop: 8, fontSize: 12, lineHeight: 18, color: palette.grayLight },
});
