import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';

import { Announced } from '@/components/Announced';
import { Text } from '@/components/Text';
import { buildConfig } from '@/config/build';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

export function Page({ children }: { children: ReactNode }) {
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <View style={styles.mark}>
        <Text style={styles.markText}>{buildConfig.app_name?.[0]}</Text>
      </View>
      {children}
    </ScrollView>
  );
}

export const Title = ({ children }: { children: ReactNode }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {children}
  </Text>
);

export const Note = ({ children }: { children: ReactNode }) => <Text style={styles.note}>{children}</Text>;

export const Problem = ({ children }: { children: string }) => <Announced style={styles.problem}>{children}</Announced>;

export const Field = ({
  label,
  style,
  ...input
}: Omit<TextInputProps, 'style'> & { label: string; style?: ViewStyle }) => (
  <View style={style}>
    <Text style={styles.label}>{label}</Text>
    <TextInput accessibilityLabel={label} placeholderTextColor={palette.gray} style={styles.input} {...input} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.pureWhite },
  page: { flexGrow: 1, width: '100%', maxWidth: 430, alignSelf: 'center', padding: 24, paddingTop: 48, gap: 16 },
  mark: {
    width: 56,
    height: 56,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 8,
    backgroundColor: themeColors.primary_color,
  },
  markText: { ...fontStyles.CircularStdBold, fontSize: 28, color: palette.pureWhite },
  title: { ...fontStyles.CircularStdBold, fontSize: 28, lineHeight: 34, color: palette.textBlack },
  note: { ...fontStyles.CircularStdBook, fontSize: 16, lineHeight: 22, color: palette.lightBlack },
  problem: { ...fontStyles.CircularStdMedium, fontSize: 15, lineHeight: 20, color: palette.danger },
  label: { ...fontStyles.CircularStdMedium, fontSize: 14, marginBottom: 8, color: palette.textBlack },
  input: {
    ...fontStyles.CircularStdBook,
    height: 52,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 16,
    fontSize: 18,
    borderColor: palette.inputBorder,
    color: palette.textBlack,
  },
});
