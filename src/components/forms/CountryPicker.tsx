import { LegendList } from '@legendapp/list/react-native';
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { callingCountries } from '@/config/callingCountries';
import { palette } from '@/config/palette';

import { DialogFrame } from '../dialogs/DialogFrame';
import { IconButton } from '../buttons/IconButton';
import { NoContent } from '../query/NoContent';
import { Text } from '../text/Text';
import { TextInput } from './TextInput';

type CountryCode = keyof typeof callingCountries;

export type Country = {
  /** "IN" */
  code: CountryCode;
  name: string;
  /** "91" */
  callingCode: string;
};

/** Normalizes text so that search ignores accents and case. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

const first: CountryCode[] = ['IN', 'US'];
const codes = new Set([...first, ...(Object.keys(callingCountries) as CountryCode[])]);
const countries = [...codes].map((code) => {
  const { name, countryCallingCodes } = callingCountries[code];
  const withPlus = countryCallingCodes[0]!;
  return { code, name, callingCode: withPlus.slice(1), searched: plain(`${name} ${code} ${withPlus}`) };
});

/** The flag emoji: the country code as two regional indicator symbols. */
const flagOf = (code: string) => String.fromCodePoint(...[...code].map((letter) => letter.charCodeAt(0) + 0x1f1a5));

type Props = {
  visible: boolean;
  onClose: () => void;
  onPick: (country: Country) => void;
};

function Countries({ onClose, onPick }: Omit<Props, 'visible'>) {
  const [search, setSearch] = useState('');
  const found = countries.filter(({ searched }) => searched.includes(plain(search.trim())));

  const renderCountry = ({ item }: { item: Country }) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${item.name} +${item.callingCode}`}
      onPress={() => {
        onPick(item);
        onClose();
      }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text style={styles.flag}>{flagOf(item.code)}</Text>
      <Text style={styles.name}>{item.name}</Text>
      <Text style={styles.callingCode}>+{item.callingCode}</Text>
    </Pressable>
  );

  return (
    <>
      <View style={styles.top}>
        <TextInput
          mode="outlined"
          dense
          placeholder="Search country or code"
          accessibilityLabel="Search country or code"
          autoCorrect={false}
          value={search}
          onChangeText={setSearch}
          outlineColor={palette.inputBorder}
          outlineStyle={styles.outline}
          style={styles.search}
        />
        <IconButton icon="close" label="Close" onPress={onClose} />
      </View>
      <LegendList
        data={found}
        keyExtractor={({ code }) => code}
        renderItem={renderCountry}
        estimatedItemSize={52}
        recycleItems
        keyboardShouldPersistTaps="handled"
        // The keyboard would cover the last rows.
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
  search: { flex: 1, backgroundColor: palette.pureWhite },
  outline: { borderRadius: 8 },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: palette.itemSep },
  flag: { fontSize: 22 },
  name: { flex: 1, fontSize: 16 },
  callingCode: { fontSize: 16, color: palette.grayLight },
});
