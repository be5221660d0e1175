import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SearchField } from '@/components/forms/SearchField';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { EmptyState } from './EmptyState';
import { networkStyles } from './networkStyles';

type Props = {
  title: string;
  search: { typed: string; onChange: (text: string) => void; isSearching?: boolean };
  hint?: string;
  children: ReactNode;
};

const HINT = 'Please enter a minimum of 3 characters for search results';

/** Page layout for a networking list with a search field. */
export const SearchPage = ({ title, search, hint = HINT, children }: Props) => (
  <View style={networkStyles.page}>
    <ScreenHeader title={title} />
    <SearchField
      maxLength={30}
      value={search.typed}
      onChangeText={search.onChange}
      isSearching={search.isSearching}
      style={styles.field}
    />
    <Text style={styles.hint}>{hint}</Text>
    {children}
  </View>
);

export const NothingFound = ({ text }: { text: string }) => (
  <>
    <EmptyState />
    <Text style={styles.nothing}>{text}</Text>
  </>
);

const styles = StyleSheet.create({
  field: { marginHorizontal: 16, marginTop: 16, marginBottom: 8 },
  hint: { ...textStyles.caption, marginHorizontal: 20, marginBottom: 12 },
  nothing: { fontSize: 18, color: palette.grayLight },
});
