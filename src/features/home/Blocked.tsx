import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { Header } from './Header';

type Props = { icon: IconName; title: string; text: string; showLogout?: boolean; children?: ReactNode };

/** Blocking screen shown instead of the home or one of its tabs. */
export function Blocked({ icon, title, text, showLogout = false, children }: Props) {
  return (
    <View style={styles.fill}>
      <Header headerDesc showLogout={showLogout} />
      <ScrollView contentContainerStyle={styles.page}>
        <Ionicons name={icon} size={70} color={themeColors.primary_color} />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 16 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 24, color: palette.textBlack },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: palette.grayLight },
});
