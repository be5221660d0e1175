import type { ReactElement } from 'react';
import { FlatList } from 'react-native';

/** A scroll container built on `FlatList`, so that it can contain nested lists. */
export const VirtualizedView = ({ children }: { children: ReactElement }) => (
  <FlatList data={[]} ListHeaderComponent={children} keyboardShouldPersistTaps="handled" />
);
