import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { Text } from '../text/Text';

type Props = {
  ref?: Ref<ViewInstance>;
  title?: string;
  /** Rendered to the right of the title. */
  action?: ReactNode;
  children: ReactNode;
};

/** A section of a form, separated from the one above by a full-width divider. */
export const FormGroup = ({ ref, title, action, children }: Props) => (
  <View ref={ref} style={styles.group}>
    {title && (
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  group: {
    gap: 16,
    marginHorizontal: -16,
    paddingTop: 16,
    paddingHorizontal: 16,
    borderTopWidth: 8,
    borderColor: palette.itemSep,
  },
  head: {
    minHeight: 44,
    marginVertical: -8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    // The action has its own padding.
    marginRight: -16,
  },
  // Browsers shrink a text by default, phones don't.
  title: { ...textStyles.label, flexShrink: 1 },
});
