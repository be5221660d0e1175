import { QueryView } from '@/components/query/QueryView';
import { RowSkeleton } from '@/components/query/Skeleton';
import { Text } from '@/components/text/Text';

import { Sample } from './parts';

const idle = { data: undefined, error: undefined, isFetching: false, refetch: () => {} };
const empty = { icon: 'newspaper-outline', mainText: 'No posts', subText: 'New posts will appear here.' } as const;
const shown = (items: string[]) => <Text>{items.join(', ')}</Text>;
const isEmpty = (items: string[]) => !items.length;

export const ReadingSamples = () => (
  <>
    <Sample name="Loading">
      <QueryView query={{ ...idle, isFetching: true }}>{shown}</QueryView>
    </Sample>
    <Sample name="A list that is loading">
      <RowSkeleton />
    </Sample>
    <Sample name="Failed">
      <QueryView query={{ ...idle, error: 'Request failed. Please try again!' }}>{shown}</QueryView>
    </Sample>
    <Sample name="Empty">
      <QueryView query={{ ...idle, data: [] }} isEmpty={isEmpty} empty={empty}>
        {shown}
      </QueryView>
    </Sample>
    <Sample name="Filled">
      <QueryView query={{ ...idle, data: ['One', 'Two'] }} isEmpty={isEmpty} empty={empty}>
        {shown}
      </QueryView>
    </Sample>
  </>
);
