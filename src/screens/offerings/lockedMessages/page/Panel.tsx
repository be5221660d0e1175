import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { Card } from '../content/cardParts';

export const Panel = ({ icon, title, children }: { icon: IconName; title: string; children: ReactNode }) => (
  <Card>
    <View style={styles.heading}>
      <Ionicons aria-hidden name={icon} size={20} color={themeColors.primary_color} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
    {children}
  </Card>
);

export const EmptyLine = ({ text }: { text: string }) => <Text style={styles.empty}>{text}</Text>;

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { ...textStyles.label, letterSpacing: 0.5 },
  empty: { ...textStyles.note, textAlign: 'center' },
});
