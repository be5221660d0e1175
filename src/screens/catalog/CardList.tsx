import { LongList, type RowsQuery } from '@/components/lists/LongList';
import type { NoContentProps } from '@/components/query/NoContent';

import { idOf, type Item, type Kind } from './kinds';
import { CARD_ROW_HEIGHT, type CardFlags, CardRow, CardSkeleton, listEnd } from './OfferingCard';

type Props = { kind: Kind; query: RowsQuery<Item>; flags: CardFlags; empty: NoContentProps };

/** A paged list of one kind's cards. Mounted rows keep their flags, so change the `key` along with them. */
export function CardList({ kind, query, flags, empty }: Props) {
  return (
    <LongList
      query={{ ...query, data: query.data?.map((item, index) => ({ item, index })) }}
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
