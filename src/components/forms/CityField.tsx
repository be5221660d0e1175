import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { type Ref, useRef, useState } from 'react';
import { Pressable, StyleSheet, type TextInputInstance, View } from 'react-native';

import { findCities, hasPlaces } from '@/api/places';
import { palette } from '@/config/palette';
import { shortenCity } from '@/lib/format/words';
import { useSettled } from '@/lib/useSettled';

import { Text } from '../text/Text';
import { FormField } from './FormField';

type Props = {
  value: string;
  onChange: (city: string) => void;
  innerRef?: Ref<TextInputInstance>;
  onSubmitEditing?: () => void;
};

/** A text field for a city, with autocomplete suggestions. */
export function CityField({ value, onChange, innerRef, onSubmitEditing }: Props) {
  const [typed, setTyped] = useState('');
  const searched = useSettled(typed.trim());
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  const { data = [] } = useQuery({
    queryKey: ['cities', searched],
    queryFn: ({ signal }) => findCities(searched, signal),
    enabled: hasPlaces && !!searched,
    staleTime: Infinity,
  });
  const cities = typed.trim() === searched ? [...new Set(data.map(shortenCity))] : [];

  return (
    <View>
      <FormField
        label="Your City"
        icon="location-outline"
        value={value}
        onChangeText={(text) => {
          setTyped(text);
          onChange(text);
        }}
        onFocus={() => clearTimeout(closing.current)}
        // Close the suggestions after a delay: blur fires before the press on one of them.
        onBlur={() => {
          closing.current = setTimeout(() => setTyped(''), 300);
        }}
        innerRef={innerRef}
        onSubmitEditing={onSubmitEditing}
      />
      {typed !== '' && cities.length > 0 && (
        <View style={styles.cities}>
          {cities.map((city) => (
            <Pressable
              key={city}
              accessibilityRole="button"
              accessibilityLabel={city}
              onPress={() => {
                setTyped('');
                onChange(city);
              }}
              style={({ pressed }) => [styles.city, pressed && styles.pressed]}
            >
              <Ionicons name="location-outline" size={18} color={palette.gray} />
              <Text style={styles.name}>{city}</Text>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cities: { marginTop: 4, borderWidth: 1, borderRadius: 12, overflow: 'hidden', borderColor: palette.inputBorder },
  city: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  pressed: { backgroundColor: palette.itemSep },
  name: { flex: 1, fontSize: 16 },
});
