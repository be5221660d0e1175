import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { FeedSelector } from '@/features/selling/FeedSelector';
import { toggled } from '@/platform/chat/common';

import { isAllTicked, type PackageList } from './packageRules';

type Props = {
  list: PackageList;
  ticked: string[];
  onChange: (ticked: string[]) => void;
  onTickAll: () => void;
  onShowMore: () => void;
};

export function PackageSelector({ list, ticked, onChange, onTickAll, onShowMore }: Props) {
  const { packages, hasNext } = list;
  const isAll = isAllTicked(list, ticked);

  function toggle(index: number) {
    const { id } = packages[index]!;
    onChange(toggled(ticked, id, !ticked.includes(id)));
  }

  return (
    <View>
      <FeedSelector
        headerText="Select packages"
        feedSpaces={packages.map(({ id, name }) => ({ name, selected: ticked.includes(id) }))}
        selectFeed={toggle}
        selectAllObj={{ id: 'selectall', name: 'All Packages' }}
        selectAll={isAll}
        selectAllFeeds={isAll ? () => onChange([]) : onTickAll}
      />
      {hasNext && (
        <Touchable label="Show more" onPress={onShowMore} style={styles.more}>
          <Text style={styles.link}>Show more</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start', justifyContent: 'center' },
  link: { ...textStyles.label, color: themeColors.primary_color, textDecorationLine: 'underline' },
});
