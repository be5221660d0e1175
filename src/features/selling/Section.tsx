import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

type Heading = { icon?: IconName; title: string; /** Rendered at the right end. */ aside?: ReactNode };

export const SectionHeading = ({ icon, title, aside }: Heading) => (
  <View style={styles.heading}>
    {icon && <Ionicons aria-hidden name={icon} size={18} color={themeColors.primary_color} />}
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {aside}
  </View>
);

/** A block of a sales page, with a divider below it. */
export const Section = ({ title, children, ...heading }: Partial<Heading> & { children?: ReactNode }) => (
  <View style={styles.section}>
    {title && <SectionHeading title={title} {...heading} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: {
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.inputBorder,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...textStyles.heading, flex: 1 },
});
