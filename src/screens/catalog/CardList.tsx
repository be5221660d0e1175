import { LongList, type RowsQuery } from '@/components/lists/LongList';
import type { NoContentProps } from '@/components/query/NoContent';
import { uniqueBy } from '@/lib/lists';

import { idOf, type Item, type Kind } from './kinds';
import { CARD_ROW_HEIGHT, type CardFlags, CardRow, CardSkeleton, listEnd } from './OfferingCard';

type Props = { kind: Kind; query: RowsQuery<Item>; flags: CardFlags; empty: NoContentProps };

/** A paged list of one kind's cards. Mounted rows keep their flags, so change the `key` along with them. */
export function CardList({ kind, query, flags, empty }: Props) {
  // An item that was added between two pages pushes another one onto both.
  const rows = query.data && uniqueBy(query.data, idOf).map((item, index) => ({ item, index }));
  return (
    <LongList
      query={{ ...query, data: rows }}
      keyExtractor={({ item }) => idOf(item)}
      renderItem={({ item: row }) => <CardRow kind={kind} {...row} {...flags} />}
      estimatedItemSize={CARD_ROW_HEIGHT}
      onEndReachedThreshold={1}
      waitsAfterFailure
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: 4 }}
      loading={<CardSkeleton />}
      empty={empty}
      end={listEnd}
    />
  );
}
