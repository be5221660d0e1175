import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { EmptyState } from '../look/EmptyState';
import { networkStyles } from './networkStyles';
import type { useNameSearch } from './useNameSearch';

type Props = { title: string; search: ReturnType<typeof useNameSearch>; children: ReactNode };

/** Page layout for a networking list with a search field. */
export const SearchPage = ({ title, search, children }: Props) => (
  <View style={networkStyles.page}>
    <ScreenHeader title={title} />
    <View style={styles.field}>
      <Ionicons aria-hidden name="search" size={20} color={palette.grayVar2} />
      <TextInput
        placeholder="Search"
        accessibilityLabel="Search"
        placeholderTextColor={palette.grayVar2}
        cursorColor={themeColors.primary_color}
        returnKeyType="search"
        autoCorrect={false}
        maxLength={30}
        value={search.typed}
        onChangeText={search.onChange}
        style={styles.input}
      />
      {search.isSearching && <ActivityIndicator accessibilityLabel="Searching" color={themeColors.primary_color} />}
    </View>
    <Text style={styles.hint}>Please enter a minimum of 3 characters for search results</Text>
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
  field: { ...networkStyles.card, gap: 8, marginTop: 16, paddingVertical: 0 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    fontSize: 16,
    color: palette.textBlack,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  hint: { marginHorizontal: 20, marginBottom: 12, fontSize: 12, color: palette.grayLight },
  nothing: { fontSize: 18, color: palette.grayLight },
});
