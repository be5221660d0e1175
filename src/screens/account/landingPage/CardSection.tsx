import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { AddButton } from '@/components/buttons/AddButton';
import { RemoveButton } from '@/components/buttons/RemoveButton';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import type { Revealed } from '@/components/forms/guard';
import { PictureField } from '@/components/pictures/PictureField';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { areFilled, type Kept, type Section, type Texts, withEntry } from './sections';

type Props<T extends Texts> = {
  section: Section<T>;
  list: Kept<T>[];
  onChange: (change: (list: Kept<T>[]) => Kept<T>[]) => void;
  /** Names a card by its position, or one of its fields: `1.url`. */
  at: (place: string) => (part: Revealed | null) => void;
  /** Calls `use` with the picture's URL once it is uploaded. */
  pickPicture: (use: (address: string) => void) => void;
  isBusy: boolean;
};

const MOST_CARDS = 25;

/** An editable list of cards. */
export function CardSection<T extends Texts>({ section, list, onChange, at, pickPicture, isBusy }: Props<T>) {
  const { title, cardTitle, hasPicture, fields, blank } = section;
  const remove = (key: number) => onChange((cards) => cards.filter((card) => card.key !== key));
  const edit = (key: number, name: string, text: string) =>
    onChange((cards) =>
      cards.map((card) => (card.key === key ? { key, entry: { ...card.entry, [name]: text } } : card)),
    );

  return (
    <FormGroup title={title}>
      {list.map(({ key, entry }, index) => {
        const name = `${cardTitle ?? title} ${index + 1}`;
        return (
          <View key={key} ref={at(String(index))} role="group" aria-label={name} style={styles.card}>
            {cardTitle && (
              <View style={styles.head}>
                <Text style={styles.name}>{name}</Text>
                {index > 0 && (
                  <Pressable
                    accessibilityRole="button"
                    accessibilityLabel={`Delete ${name}`}
                    onPress={() => remove(key)}
                    style={({ pressed }) => [styles.delete, pressed && styles.pressed]}
                  >
                    <Ionicons name="trash-outline" size={18} color={palette.danger} />
                    <Text style={styles.deleteLabel}>Delete</Text>
                  </Pressable>
                )}
              </View>
            )}
            {hasPicture && (
              <PictureField
                label={`Picture of ${name}`}
                uri={entry.image}
                isBusy={isBusy}
                onPress={() => pickPicture((address) => edit(key, 'image', address))}
              />
            )}
            {fields.map(({ key: field, label }) => (
              <FormField
                key={field}
                label={label}
                multiline
                innerRef={at(`${index}.${field}`)}
                value={entry[field] ?? ''}
                onChangeText={(text) => edit(key, field, text)}
                style={styles.field}
              />
            ))}
            {!cardTitle && index > 0 && <RemoveButton label={`Remove ${name}`} onPress={() => remove(key)} />}
          </View>
        );
      })}
      {list.length < MOST_CARDS && (
        <AddButton
          filled
          label="Add More"
          disabled={!areFilled(section, list)}
          onPress={() => onChange((cards) => withEntry(cards, blank))}
        />
      )}
    </FormGroup>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 12, borderWidth: 1, borderRadius: 12, borderColor: palette.inputBorder },
  head: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { ...fontStyles.CircularStdMedium, fontSize: 15, color: palette.grayLight },
  delete: {
    minHeight: 44,
    marginVertical: -6,
    paddingHorizontal: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
  deleteLabel: { ...fontStyles.CircularStdMedium, fontSize: 15, color: palette.danger },
  pressed: { opacity: 0.6 },
  field: { minHeight: 56 },
});
