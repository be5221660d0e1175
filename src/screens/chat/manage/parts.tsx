import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeadEnd } from '@/components/DeadEnd';
import { SearchField } from '@/components/forms/SearchField';
import { LongList, type RowsQuery } from '@/components/lists/LongList';
import type { NoContentProps } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { PERSON_ROW_HEIGHT } from '@/features/people/PersonRow';

export const SEARCH_FOR_MORE = 'Only 100 members are shown. To find a specific user, search by name';

export const ChatMissing = ({ title }: { title: string }) => <DeadEnd title={title} text="This chat can't be found." />;

type Props<Row> = {
  query: RowsQuery<Row> & { isSearching?: boolean };
  search: string;
  onSearch: (text: string) => void;
  placeholder: string;
  /** Shown between the search bar and the list. */
  note?: string | false;
  /** For an empty list without a search. */
  empty: NoContentProps;
  renderItem: (row: { item: Row }) => ReactElement;
};

/** A search bar above a list of people. */
export function PeopleList<Row extends { id: string }>(props: Props<Row>) {
  const { query, search, onSearch, placeholder, note, empty, renderItem } = props;
  return (
    <>
      <View style={styles.top}>
        <SearchField placeholder={placeholder} value={search} onChangeText={onSearch} isSearching={query.isSearching} />
        {note ? <Text style={textStyles.caption}>{note}</Text> : null}
      </View>
      <LongList
        query={query}
        keyExtractor={({ id }) => id}
        renderItem={renderItem}
        estimatedItemSize={PERSON_ROW_HEIGHT}
        empty={search.trim() ? { icon: 'search', subText: 'Nobody with this name was found.' } : empty}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
      />
    </>
  );
}

const styles = StyleSheet.create({ top: { gap: 8, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8 } });
