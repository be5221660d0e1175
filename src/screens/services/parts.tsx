import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { ServiceKind } from '@/api/account/services';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { FieldScroll } from '@/components/forms/FieldScroll';
import type { IconName } from '@/components/icons';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { usePullToRefresh } from '@/components/lists/usePullToRefresh';
import { Pulse, Shape } from '@/components/query/Skeleton';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { kindOf } from './kinds';

export const look = StyleSheet.create({
  fill: { flex: 1 },
  ground: { flex: 1, backgroundColor: palette.grayVar3 },
  card: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  /** For a card in a list. */
  spaced: { marginTop: 12, marginHorizontal: 16 },
  list: { paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

export const Band = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.band, style]}>
    <Text style={styles.bandText}>Give your followers a better way to connect personally with you</Text>
  </View>
);

/** Renders nothing for an unknown kind. */
export function KindChip({ type, isBooking }: { type: ServiceKind | undefined; isBooking?: boolean }) {
  const kind = kindOf(type);
  if (!kind) return null;
  return (
    <View style={styles.chip}>
      <Ionicons aria-hidden name={kind.icon} size={isBooking ? 20 : 16} color={kind.color} />
      <Text style={styles.chipText}>{isBooking ? kind.medium : kind.label}</Text>
    </View>
  );
}

export const IconLine = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.line}>
    <Ionicons aria-hidden name={icon} size={16} color={palette.grayLight} />
    <Text style={styles.lineText}>{children}</Text>
  </View>
);

type ButtonProps = { label: string; icon?: IconName; color?: string; onPress: () => void };

/** The label is dark, since white isn't readable on these greens. */
export const GreenButton = ({ label, icon, color = palette.gain, onPress }: ButtonProps) => (
  <Touchable label={label} onPress={onPress} style={[look.row, styles.button, { backgroundColor: color }]}>
    {icon && <Ionicons name={icon} size={20} color={palette.textBlack} />}
    <Text style={textStyles.label}>{label}</Text>
  </Touchable>
);

export const CardSkeleton = ({ height, lines = 0 }: { height: number; lines?: number }) => (
  <View role="progressbar" aria-label="Loading">
    <Pulse>
      {[1, 2, 3].map((key) => (
        <View key={key} style={[look.card, look.spaced, { height }]}>
          <Shape width="60%" height={16} />
          <Shape width="35%" height={24} />
          {Array.from({ length: lines }, (_, line) => (
            <Shape key={line} width="45%" />
          ))}
        </View>
      ))}
    </Pulse>
  </View>
);

export function RefreshablePage({ refetch, children }: { refetch: () => unknown; children: ReactNode }) {
  const pull = usePullToRefresh(refetch);
  return (
    <ScrollView refreshControl={<PullToRefresh {...pull} />} style={look.fill} contentContainerStyle={styles.page}>
      {children}
    </ScrollView>
  );
}

type DialogProps = {
  title: string;
  hasCloseButton?: boolean;
  onClose: () => void;
  buttons: ReactNode;
  children?: ReactNode;
};

/** A dialog that a press on the backdrop doesn't close. */
export const FormDialog = ({ title, hasCloseButton, onClose, buttons, children }: DialogProps) => (
  <DialogFrame visible label={title} onClose={onClose} dim={0.5} ignoresBackdrop style={styles.dialog}>
    <View style={look.row}>
      <Text role="heading" style={[textStyles.heading, look.fill]}>
        {title}
      </Text>
      {hasCloseButton && <IconButton icon="close" label="Close" onPress={onClose} style={styles.close} />}
    </View>
    {children && (
      <FieldScroll style={styles.scroll} contentStyle={styles.fields}>
        {children}
      </FieldScroll>
    )}
    <View style={[look.row, styles.buttons]}>{buttons}</View>
  </DialogFrame>
);

const styles = StyleSheet.create({
  band: { padding: 24, backgroundColor: themeColors.primary_color },
  bandText: { ...textStyles.heading, textAlign: 'center', color: palette.pureWhite },
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: palette.grayVar3,
  },
  chipText: { ...textStyles.note, color: palette.textBlack },
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  lineText: { ...textStyles.note, flexShrink: 1 },
  button: { minHeight: 52, justifyContent: 'center', borderRadius: 12 },
  page: { flexGrow: 1 },
  dialog: { gap: 16, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  close: { margin: -10 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  fields: { gap: 12 },
  buttons: { justifyContent: 'flex-end' },
});
