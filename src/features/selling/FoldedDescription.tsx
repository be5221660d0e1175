import { StyleSheet } from 'react-native';

import { themeColors } from '@/config/theme';

import { ActivityText } from '@/components/text/ActivityText';

/** An offering's description, collapsed to three lines with "Read More". */
export const FoldedDescription = ({ text }: { text: string }) => (
  <ActivityText
    caption={text}
    numberOfLines={3}
    moreLabel="Read More"
    lessLabel="Read Less"
    bodyStyle={styles.body}
    moreStyle={styles.more}
  />
);

const styles = StyleSheet.create({ body: { marginVertical: 0 }, more: { color: themeColors.primary_color } });
