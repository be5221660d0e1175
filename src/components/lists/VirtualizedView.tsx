import type { ReactElement } from 'react';
import { FlatList } from 'react-native';

/** A page that scrolls as one list, so that it can hold lists of its own. */
export const VirtualizedView = ({ children }: { children: ReactElement }) => (
  <FlatList data={[]} renderItem={null} ListHeaderComponent={children} keyboardShouldPersistTaps="handled" />
);
