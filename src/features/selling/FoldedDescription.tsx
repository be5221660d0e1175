import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { ActivityText } from '@/components/text/ActivityText';
import { themeColors } from '@/config/theme';

type Props = { text: string } & Pick<ComponentProps<typeof ActivityText>, 'textStyle' | 'linkStyle'>;

/** An offering's description, collapsed to three lines with "Read More". */
export const FoldedDescription = ({ text, ...look }: Props) => (
  <ActivityText
    caption={text}
    numberOfLines={3}
    moreLabel="Read More"
    lessLabel="Read Less"
    bodyStyle={styles.body}
    moreStyle={styles.more}
    {...look}
  />
);

const styles = StyleSheet.create({ body: { marginVertical: 0 }, more: { color: themeColors.primary_color } });
