import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text as PlainText, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';

import { follow } from './follow';
import type { SettingsEntry } from './settingsRules';

/** Values longer than this are rendered below their label. */
const SHORT = 24;

export function EntryRow({ entry, children }: { entry: SettingsEntry; children?: ReactNode }) {
  const { icon, label, value, leadsTo } = entry;
  const isLong = String(value).length > SHORT;
  const content = (
    <>
      <View style={styles.line}>
        <Ionicons name={icon} size={20} color={palette.grayLight} />
        {children ?? <Text style={styles.label}>{label}</Text>}
        {value !== undefined && !isLong && <PlainText style={styles.value}>{value}</PlainText>}
        {leadsTo && <Ionicons name="chevron-forward" size={18} color={palette.gray} />}
      </View>
      {isLong && <PlainText style={[styles.value, styles.below]}>{value}</PlainText>}
    </>
  );
  return leadsTo ? (
    <Pressable accessibilityRole="button" onPress={() => follow(leadsTo)} style={styles.row}>
      {content}
    </Pressable>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: 16, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: palette.inputBorder },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 4 },
  label: { flex: 1, fontSize: 16, lineHeight: 22 },
  value: { fontSize: 15, lineHeight: 22, color: palette.grayLight },
  below: { marginLeft: 32, marginTop: -8, marginBottom: 16 },
});
