import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { NoContent } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { goBack } from '@/navigation/rootNavigation';

/** A group of fields under a heading, with `action` to the right of the heading. */
export const Section = ({ title, action, children }: { title: string; action?: ReactNode; children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {action}
    </View>
    {children}
  </View>
);

type ResetProps = { disabled: boolean; onReset: () => void; onClosed?: () => void };

/** Clears the form after a confirmation. */
export function Reset({ disabled, onReset, onClosed }: ResetProps) {
  const sheet = useSheet();
  const close = () => {
    sheet.close();
    onClosed?.();
  };
  return (
    <>
      <Pressable
        accessibilityRole="button"
        disabled={disabled}
        onPress={sheet.open}
        style={({ pressed }) => [styles.reset, pressed && styles.pressed]}
      >
        <Text style={[styles.resetText, disabled && styles.inactive]}>Reset</Text>
      </Pressable>
      <Sheet label="Reset" visible={sheet.visible} onClose={close}>
        <Text style={styles.question}>Are you sure you want Reset?</Text>
        <View style={styles.answers}>
          <View style={styles.fill}>
            <Button label="No" onPress={close} white />
          </View>
          <View style={styles.fill}>
            <Button
              label="Yes"
              onPress={() => {
                onReset();
                close();
              }}
            />
          </View>
        </View>
      </Sheet>
    </>
  );
}

/** Empty state for an editor that was opened without a post. */
export const NothingToEdit = ({ title }: { title: string }) => (
  <View style={styles.fill}>
    <CommunityScreenHeader title={title} titleLeft />
    <View style={styles.nothing}>
      <NoContent
        icon="create-outline"
        mainText="No post is open"
        subText="To change a post, choose “Edit” in its menu."
      />
      <Button label="Back" onPress={goBack} quiet />
    </View>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  section: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center' },
  title: { ...textStyles.label, flex: 1 },
  reset: { minHeight: 44, justifyContent: 'center', marginVertical: -10, paddingLeft: 16 },
  pressed: { opacity: 0.6 },
  resetText: { ...fontStyles.CircularStdMedium, fontSize: 15, color: themeColors.primary_color },
  inactive: { color: palette.likeIconColor },
  question: {
    ...fontStyles.CircularStdMedium,
    marginTop: 4,
    fontSize: 18,
    textAlign: 'center',
    color: palette.textBlack,
  },
  answers: { flexDirection: 'row', gap: 12, padding: 16, paddingTop: 24 },
  nothing: { flex: 1, justifyContent: 'center', gap: 24 },
});
