import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { callingCountries } from '@/config/callingCountries';
import { palette } from '@/config/palette';
import { flagOf } from '@/lib/format/flags';
import { searchable } from '@/lib/format/searchable';

import { IconButton } from '../buttons/IconButton';
import { Touchable } from '../buttons/Touchable';
import { DialogFrame } from '../dialogs/DialogFrame';
import { VirtualList } from '../lists/VirtualList';
import { NoContent } from '../query/NoContent';
import { Text } from '../text/Text';
import { SearchField } from './SearchField';

type CountryCode = keyof typeof callingCountries;

type Country = {
  /** "IN" */
  code: CountryCode;
  name: string;
  /** "91" */
  callingCode: string;
};

const first: CountryCode[] = ['IN', 'US'];
const codes = new Set([...first, ...(Object.keys(callingCountries) as CountryCode[])]);
const countries = [...codes].map((code) => {
  const { name, countryCallingCodes } = callingCountries[code];
  const withPlus = countryCallingCodes[0]!;
  return { code, name, callingCode: withPlus.slice(1), searched: searchable(`${name} ${code} ${withPlus}`) };
});

type Props = {
  visible: boolean;
  onClose: () => void;
  onPick: (country: Country) => void;
};

function Countries({ onClose, onPick }: Omit<Props, 'visible'>) {
  const [search, setSearch] = useState('');
  const found = countries.filter(({ searched }) => searched.includes(searchable(search)));

  const renderCountry = ({ item }: { item: Country }) => (
    <Touchable
      highlight
      label={`${item.name} +${item.callingCode}`}
      onPress={() => {
        onPick(item);
        onClose();
      }}
      style={styles.row}
    >
      <Text style={styles.flag}>{flagOf(item.code)}</Text>
      <Text style={styles.name}>{item.name}</Text>
      <Text style={styles.callingCode}>+{item.callingCode}</Text>
    </Touchable>
  );

  return (
    <>
      <View style={styles.top}>
        <SearchField
          placeholder="Search country or code"
          value={search}
          onChangeText={setSearch}
          style={styles.search}
        />
        <IconButton icon="close" label="Close" onPress={onClose} />
      </View>
      <VirtualList
        data={found}
        keyExtractor={({ code }) => code}
        renderItem={renderCountry}
        estimatedItemSize={52}
        recycleItems
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        ListEmptyComponent={<NoContent subText="No country found" />}
        style={styles.list}
      />
    </>
  );
}

/** A dialog for picking a country and its calling code. */
export function CountryPicker({ visible, ...rest }: Props) {
  const { height } = useWindowDimensions();
  return (
    <DialogFrame
      visible={visible}
      label="Choose a country"
      onClose={rest.onClose}
      dim={0.5}
      hidesKeyboard
      style={[styles.card, { height: height * 0.8 }]}
    >
      <Countries {...rest} />
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, backgroundColor: palette.pureWhite },
  top: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 16, paddingRight: 4, paddingVertical: 12 },
  search: { flex: 1 },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  flag: { fontSize: 22 },
  name: { flex: 1, fontSize: 16 },
  callingCode: { fontSize: 16, color: palette.grayLight },
});
