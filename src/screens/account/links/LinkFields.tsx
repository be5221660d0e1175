import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { AddButton } from '@/components/buttons/AddButton';
import { IconButton } from '@/components/buttons/IconButton';
import { FormField } from '@/components/forms/FormField';
import { palette } from '@/config/palette';
import { lookOf, type NetworkName } from '@/features/people/networks';

const MOST_WEBSITES = 5;

const asAddress = { inputMode: 'url', autoCapitalize: 'none', autoCorrect: false } as const;

type Props<Key extends string> = {
  fields: readonly { key: Key; network: NetworkName; label: string }[];
  values: Record<Key, string>;
  onChange: (key: Key, text: string) => void;
  websites: string[];
  onChangeWebsites: (websites: string[]) => void;
  /** Names a network's field, or a website's by its position. */
  at: (name: Key | number) => (input: TextInputInstance | null) => void;
};

/** The member's links: one field for each social network, plus any number of websites. */
export function LinkFields<Key extends string>(props: Props<Key>) {
  const { fields, values, onChange, websites, onChangeWebsites, at } = props;
  const inputs = useRef<(TextInputInstance | null)[]>([]);
  const hold = (index: number, key: Key) => (input: TextInputInstance | null) => {
    inputs.current[index] = input;
    at(key)(input);
  };

  return (
    <>
      {fields.map(({ key, network, label }, index) => {
        const { icon, color } = lookOf(network);
        const isLast = index === fields.length - 1;
        return (
          <FormField
            key={key}
            {...asAddress}
            label={label}
            icon={icon}
            iconColor={color}
            value={values[key]}
            onChangeText={(text) => onChange(key, text)}
            innerRef={hold(index, key)}
            returnKeyType={isLast ? 'done' : 'next'}
            submitBehavior={isLast ? 'blurAndSubmit' : 'submit'}
            onSubmitEditing={() => inputs.current[index + 1]?.focus()}
          />
        );
      })}
      {websites.map((link, index) => (
        <View key={index} style={styles.website}>
          <FormField
            {...asAddress}
            label="Link to any website"
            innerRef={at(index)}
            icon="globe-outline"
            value={link}
            onChangeText={(text) => onChangeWebsites(websites.map((other, place) => (place === index ? text : other)))}
            style={styles.fill}
          />
          <IconButton
            icon="close-circle"
            label={`Remove link ${index + 1}`}
            color={palette.gray}
            onPress={() => onChangeWebsites(websites.filter((_link, place) => place !== index))}
            style={styles.remove}
          />
        </View>
      ))}
      {websites.length < MOST_WEBSITES && (
        <AddButton label="Add More Links" onPress={() => onChangeWebsites([...websites, ''])} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  website: { flexDirection: 'row', alignItems: 'center' },
  // The top margin skips the label above the field's outline.
  remove: { marginTop: 6, marginRight: -10 },
});
