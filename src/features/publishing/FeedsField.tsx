import { FeedSelector } from '@/features/selling/FeedSelector';
import { toggled } from '@/lib/lists';

import { NoFeed } from './NoFeed';
import { useFeeds } from './useFeedChoice';

const SELECT_ALL = { id: 'selectall', name: 'Select all' };

type Props = { value: string[]; onChange: (chosen: string[]) => void };

/** Lists the feeds to publish in. A community without feeds has none to choose. */
export function FeedsField({ value: chosen, onChange }: Props) {
  const { hasSpaces, all } = useFeeds();
  if (!hasSpaces) return null;
  if (!all.length) return <NoFeed />;
  const ids = all.map(({ space_id }) => space_id);
  const isAll = ids.every((id) => chosen.includes(id));
  return (
    <FeedSelector
      feedSpaces={all.map(({ space_id, name }) => ({ name, selected: chosen.includes(space_id) }))}
      selectFeed={(index) => onChange(toggled(chosen, ids[index]!))}
      selectAllObj={SELECT_ALL}
      selectAll={isAll}
      selectAllFeeds={() => onChange(isAll ? [] : ids)}
    />
  );
}
