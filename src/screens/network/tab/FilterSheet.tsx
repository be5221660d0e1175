import { useState } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { CheckMark } from '@/components/forms/controls';
import { SearchField } from '@/components/forms/SearchField';
import { Sheet } from '@/components/overlays/Sheet';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { toggled } from '@/lib/lists';

import { type Filter, locationOptions, NO_FILTER, type Option, searchLocation } from './filters';

type List = keyof Filter;

const titles = { interests: 'Interests', locations: 'Location' };
const emptyTexts = { interests: 'No interests yet', locations: 'No location found' };

function Tabs({ active, onSelect }: { active: List; onSelect: (list: List) => void }) {
  const wording = useWording();
  return (
    <View role="tablist" style={styles.head}>
      {(['interests', 'locations'] as const).map((list) => (
        <Touchable
          key={list}
          role="tab"
          label={wording(titles[list])}
          aria-selected={list === active}
          onPress={() => onSelect(list)}
          style={[styles.tab, list === active && styles.activeTab]}
        >
          <Text style={[textStyles.heading, list !== active && styles.inactive]}>{titles[list]}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const Row = ({ name, isTicked, onPress }: { name: string; isTicked: boolean; onPress: () => void }) => (
  <Touchable role="checkbox" label={name} aria-checked={isTicked} highlight onPress={onPress} style={styles.row}>
    <PlainText numberOfLines={1} style={styles.name}>
      {name}
    </PlainText>
    <View aria-hidden style={styles.box}>
      <CheckMark isTicked={isTicked} />
    </View>
  </Touchable>
);

type Props = {
  visible: boolean;
  onClose: () => void;
  interests: Option[];
  hasLocations?: boolean;
  applied: Filter;
  onApply: (filter: Filter) => void;
};

/** Ticks that aren't applied are dropped when the sheet closes. */
export function FilterSheet({ visible, onClose, interests, hasLocations = false, applied, onApply }: Props) {
  const [pending, setPending] = useState<Filter>();
  const [chosenList, setChosenList] = useState<List>('interests');
  const [search, setSearch] = useState('');
  if (!visible && (pending || search)) {
    setPending(undefined);
    setSearch('');
  }
  const ticked = pending ?? applied;
  const list = hasLocations ? chosenList : 'interests';
  const options = list === 'interests' ? interests : locationOptions.filter((place) => searchLocation(place, search));

  function select(next: List) {
    setChosenList(next);
    if (next === 'interests') setSearch('');
  }
  function apply(filter: Filter) {
    onApply(filter);
    onClose();
  }

  const header = hasLocations ? (
    <>
      <Tabs active={list} onSelect={select} />
      {list === 'locations' && (
        <SearchField placeholder="Enter location" value={search} onChangeText={setSearch} style={styles.search} />
      )}
    </>
  ) : (
    <View style={styles.head}>
      <Text role="heading" style={styles.title}>
        Interests
      </Text>
    </View>
  );
  const footer = (
    <View style={styles.foot}>
      <View style={styles.half}>
        <Button label="Reset" white onPress={() => apply(NO_FILTER)} />
      </View>
      <View style={styles.half}>
        <Button label="Apply" onPress={() => apply(ticked)} />
      </View>
    </View>
  );

  return (
    <Sheet visible={visible} label="Filter" height={50} onClose={onClose} frame={{ header, footer }}>
      {options.map(({ key, value }) => (
        <Row
          key={value}
          name={value}
          isTicked={ticked[list].includes(key)}
          onPress={() => setPending({ ...ticked, [list]: toggled(ticked[list], key) })}
        />
      ))}
      {!options.length && <Text style={styles.empty}>{emptyTexts[list]}</Text>}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 52, flexDirection: 'row', borderBottomWidth: 1, borderColor: palette.seperator },
  title: { ...textStyles.heading, alignSelf: 'center', paddingHorizontal: 16 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2, borderColor: 'transparent' },
  activeTab: { borderColor: themeColors.primary_color },
  inactive: { color: palette.hint },
  search: { marginHorizontal: 16, marginVertical: 8 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 8,
    borderBottomWidth: 1,
    borderColor: palette.itemSep,
  },
  name: { ...textStyles.body, flex: 1 },
  box: { pointerEvents: 'none' },
  empty: { ...textStyles.note, padding: 24, textAlign: 'center' },
  foot: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: palette.seperator,
  },
  half: { flex: 1 },
});
