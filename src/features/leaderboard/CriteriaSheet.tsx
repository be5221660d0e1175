import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PointsCriterion } from '@/api/community/leaderboard';
import { Sheet } from '@/components/overlays/Sheet';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useAppSelector } from '@/state/store';

import { awardOf } from './criteria';
import { CoinIcon, StarIcon } from './icons';

type Props = {
  visible: boolean;
  onClose: () => void;
  criteria: PointsCriterion[];
  hasXp: boolean;
  title?: string;
  /** The URL of the community's coin picture. */
  coin?: string;
  /** Rendered above the criteria. */
  intro?: ReactNode;
};

/** Lists which actions earn or cost how many points. */
export function CriteriaSheet({
  visible,
  onClose,
  criteria,
  hasXp,
  coin,
  intro,
  title = 'Leader points criteria',
}: Props) {
  const hasGuidelines = useAppSelector(({ community }) => !!community.meta_data?.guidelines);
  return (
    <Sheet label={title} visible={visible} onClose={onClose} height={hasGuidelines ? 56 : 50}>
      <SheetTitle title={title} onClose={onClose} />
      {intro}
      {!criteria.length && <Text style={styles.none}>Points criteria is not yet added by community owner</Text>}
      {criteria.map((criterion, index) => {
        const { isDeduction, text } = awardOf(criterion);
        return (
          <View key={index} accessible style={[styles.row, index > 0 && styles.ruled]}>
            <Text style={styles.name}>{criterion.name}</Text>
            <Text style={[textStyles.label, { color: isDeduction ? palette.red : palette.forestGreen }]}>{text}</Text>
            {hasXp ? <StarIcon /> : <CoinIcon uri={coin} />}
          </View>
        );
      })}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginHorizontal: 16, paddingVertical: 12 },
  ruled: { borderTopWidth: 1, borderColor: palette.seperator },
  name: { ...textStyles.body, flex: 1 },
  none: { ...textStyles.note, padding: 24, textAlign: 'center' },
});
