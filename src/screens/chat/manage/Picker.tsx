import Ionicons from '@expo/vector-icons/Ionicons';
import { FlatList, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { useForm } from '@/components/forms/useForm';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { RowsQuery } from '@/components/lists/LongList';
import { useSheet } from '@/components/overlays/useSheet';
import type { NoContentProps } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { type Person, PersonRow } from '@/features/people/PersonRow';
import type { Target } from '@/navigation/rootNavigation';

import { PeopleList, SEARCH_FOR_MORE } from './parts';
import { type Candidate, toggled } from './people';

export const pickerWords = {
  admins: { title: 'Add Admins', subject: 'Admins', placeholder: 'Search subscribers', counter: 'admin added' },
  contacts: {
    title: 'Add Subscribers',
    subject: 'Subscribers',
    placeholder: 'Search contact',
    counter: 'members added',
  },
};

/** The people to choose from, already narrowed by the search. */
export type Candidates = {
  query: RowsQuery<Candidate> & { isSearching?: boolean; isCut?: boolean };
  search: string;
  onSearch: (text: string) => void;
  empty: NoContentProps;
};

type Props = {
  words: (typeof pickerWords)['admins'];
  candidates: Candidates;
  channelID: string;
  /** Gets the ids in the order of choice, possibly none. Returns what follows; by default the screen closes. */
  submit: (ids: string[]) => Promise<Target | (() => void) | undefined>;
};

function CandidateRow({ person, isChosen, onPress }: { person: Candidate; isChosen: boolean; onPress: () => void }) {
  const { primary_color } = themeColors;
  if (person.isMember) {
    const mark = (
      <View accessible role="img" aria-label="Already a member">
        <Ionicons name="checkmark-circle" size={24} color={primary_color} />
      </View>
    );
    return <PersonRow person={person} mark={mark} style={styles.row} />;
  }
  const color = isChosen ? primary_color : palette.grayVar2;
  return (
    <PersonRow
      person={person}
      isChecked={isChosen}
      mark={<Ionicons aria-hidden name={isChosen ? 'checkbox' : 'square-outline'} size={24} color={color} />}
      onPress={onPress}
      style={[styles.row, isChosen && styles.chosen]}
    />
  );
}

const idsOf = (people: Person[]) => people.map(({ id }) => id);

/** A whole screen for choosing people. The choice is kept apart from the list, so a search doesn't affect it. */
export function Picker({ words, candidates: { query, ...list }, channelID, submit }: Props) {
  const form = useForm({
    subject: words.subject,
    id: channelID,
    load: () => ({ chosen: [] as Person[] }),
    send: ({ chosen }) => submit(idsOf(chosen)),
    done: (next) => ({ ifLeft: 'Successfully added', next }),
  });
  const { isBusy } = form;
  const { chosen } = form.values;
  const dialog = useSheet();
  const ids = idsOf(chosen);
  const rows = query.data?.map((person) => ({ id: person.id, person, isChosen: ids.includes(person.id) }));

  const toggle = (person: Person) => form.change((held) => ({ chosen: toggled(held.chosen, person) }));

  function removeInDialog(person: Person) {
    toggle(person);
    if (chosen.length === 1) dialog.close();
  }

  return (
    <View style={styles.fill}>
      <ScreenHeader title={words.title} showCheckButton={!isBusy} showLoader={isBusy} onSubmit={form.save} />
      <DisabledWhile when={isBusy}>
        <View style={styles.counter}>
          <Text style={styles.count}>{`${chosen.length} ${words.counter}`}</Text>
          {chosen.length > 0 && <Button label="View" onPress={dialog.open} quiet />}
        </View>
        <PeopleList
          {...list}
          query={{ ...query, data: rows }}
          placeholder={words.placeholder}
          note={query.isCut && SEARCH_FOR_MORE}
          renderItem={({ item: { person, isChosen } }) => (
            <CandidateRow person={person} isChosen={isChosen} onPress={() => toggle(person)} />
          )}
        />
      </DisabledWhile>
      <DialogFrame
        label="Selected people"
        visible={dialog.visible}
        onClose={dialog.close}
        dim={0.5}
        style={styles.dialog}
      >
        <FlatList
          data={chosen}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <PersonRow
              person={item}
              isChecked
              mark={<Ionicons aria-hidden name="close" size={22} color={palette.grayLight} />}
              onPress={() => removeInDialog(item)}
            />
          )}
        />
      </DialogFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  counter: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    backgroundColor: palette.itemSep,
  },
  count: { ...textStyles.label, flex: 1 },
  row: { marginHorizontal: 8, marginBottom: 2, paddingHorizontal: 8, borderRadius: 10 },
  chosen: { backgroundColor: '#ECEFF1' },
  dialog: { paddingVertical: 8, borderRadius: 16, backgroundColor: palette.pureWhite },
});
