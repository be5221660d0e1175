import Ionicons from '@expo/vector-icons/Ionicons';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { AddButton } from '../buttons/AddButton';
import { Touchable } from '../buttons/Touchable';
import type { IconName } from '../icons';
import { Text } from '../text/Text';
import { FieldLabel } from './FieldLabel';

type CardProps<Entry> = {
  /** Heads each card, followed by its number. */
  noun: string;
  canDelete?: (entry: Entry) => boolean;
  /** Gets a function, so that a card doesn't depend on the others. */
  onChange: (update: (entries: Entry[]) => Entry[]) => void;
  /** Renders an entry's fields. `name` is the heading of its card. */
  children: (entry: Entry, replace: (entry: Entry) => void, name: string, index: number) => ReactNode;
};

type Props<Entry> = CardProps<Entry> & {
  title: string;
  icon: IconName;
  addLabel: string;
  blank: Entry;
  entries: Entry[];
  /** The most entries; 25 by default. */
  max?: number;
};

function EntryCard<Entry>(props: CardProps<Entry> & { entry: Entry; index: number }) {
  const { noun, canDelete, onChange, children, entry, index } = props;
  const name = `${noun} ${index + 1}`;
  const replace = (next: Entry) => onChange((entries) => entries.map((old, at) => (at === index ? next : old)));
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={textStyles.label}>{name}</Text>
        {index > 0 && (canDelete?.(entry) ?? true) && (
          <Touchable
            label={`Delete ${name}`}
            onPress={() => onChange((entries) => entries.filter((_, at) => at !== index))}
            style={styles.remove}
          >
            <Ionicons name="trash-outline" size={18} color={palette.danger} />
            <Text style={styles.removeText}>Delete</Text>
          </Touchable>
        )}
      </View>
      {children(entry, replace, name, index)}
    </View>
  );
}

/** Typing in one card must not render a hundred others. */
const Card = memo(EntryCard) as typeof EntryCard;

/** A numbered list of cards in a form. The first can't be deleted. */
export function EntryList<Entry>({ title, icon, addLabel, blank, entries, max = 25, ...card }: Props<Entry>) {
  return (
    <View>
      <FieldLabel icon={icon} text={title} />
      <View style={styles.list}>
        {entries.map((entry, index) => (
          <Card key={index} {...card} entry={entry} index={index} />
        ))}
        {entries.length < max && (
          <AddButton
            label={addLabel}
            tint={palette.offerGreen}
            onPress={() => card.onChange((all) => [...all, blank])}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, marginTop: 4 },
  card: { gap: 8, padding: 16, paddingTop: 4, borderWidth: 1, borderRadius: 12, borderColor: palette.seperator },
  head: {
    minHeight: 44,
    marginBottom: -4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  remove: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  removeText: { ...textStyles.note, color: palette.danger },
});
