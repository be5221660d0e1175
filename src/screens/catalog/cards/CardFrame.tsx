import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { type PackageRecord, type PackageRef } from '@/api/records';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { packageRefOf } from './cardRules';

type Props = {
  /** The card's name for screen readers. */
  label: string | undefined;
  /** What screen readers read after the name. */
  details?: (string | false | undefined)[];
  onPress: () => void;
  /** With both, the card gets the package strip. */
  packages?: PackageRecord[];
  openPackageSheet?: (packages: PackageRef[]) => void;
  /** Content with links of its own, which can't be nested in the card's button. */
  footer?: ReactNode;
  children: ReactNode;
};

export function CardFrame({ label, details, onPress, packages, openPackageSheet, footer, children }: Props) {
  return (
    <View testID="offering-card" style={styles.card}>
      <Touchable label={label || 'Offering'} accessibilityHint={details?.filter(Boolean).join(', ')} onPress={onPress}>
        {children}
      </Touchable>
      {!!footer && (
        <Pressable accessible={false} tabIndex={-1} onPress={onPress}>
          {footer}
        </Pressable>
      )}
      {!!packages?.length && openPackageSheet && (
        <Touchable
          label="Part of package/s"
          onPress={() => openPackageSheet(packages.map(packageRefOf))}
          style={styles.target}
        >
          <View style={styles.strip}>
            <Text style={styles.stripText}>Part of package/s</Text>
            <Ionicons name="information-circle-outline" size={18} color={palette.grayBase1} />
          </View>
        </Touchable>
      )}
    </View>
  );
}

export const CARD_RADIUS = 8;
export const STRIP_HEIGHT = 32;

const styles = StyleSheet.create({
  card: { borderRadius: CARD_RADIUS, backgroundColor: palette.pureWhite, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.14)' },
  target: { position: 'absolute', top: 0, left: 0, right: 0 },
  strip: {
    minHeight: STRIP_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    borderTopLeftRadius: CARD_RADIUS,
    borderTopRightRadius: CARD_RADIUS,
    backgroundColor: palette.blackVar2,
  },
  stripText: { ...textStyles.note, color: palette.pureWhite },
});
