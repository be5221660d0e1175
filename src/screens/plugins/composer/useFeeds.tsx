import { NoFeed } from '@/features/publishing/NoFeed';
import { FeedSelector } from '@/features/selling/FeedSelector';
import { toggled } from '@/lib/lists';
import { useAppSelector } from '@/state/store';

const SELECT_ALL = { id: 'selectall', name: 'Select all' };

/** The feed spaces that an article or a job can be posted in. A community without them has none to choose. */
export function useFeeds() {
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const listed = useAppSelector(({ spaces }) => spaces.spaces) ?? [];
  const space_id = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  const all = listed.map((space) => space.space_id);
  const selectedOf = (chosen: string[]) => all.filter((id) => chosen.includes(id));

  return {
    hasSpaces,
    isMissing: (chosen: string[]) => hasSpaces && !selectedOf(chosen).length,
    /** The fields of the request. */
    targetOf(chosen: string[]) {
      const selected = selectedOf(chosen);
      return { space_id, spaces: selected.length || !space_id ? selected : [space_id] };
    },
  };
}

type FieldProps = { value: string[]; onChange: (chosen: string[]) => void };

export function FeedsField({ value: chosen, onChange }: FieldProps) {
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const listed = useAppSelector(({ spaces }) => spaces.spaces) ?? [];
  if (!hasSpaces) return null;
  if (!listed.length) return <NoFeed />;
  const all = listed.map((space) => space.space_id);
  const isAll = all.every((id) => chosen.includes(id));
  return (
    <FeedSelector
      feedSpaces={listed.map((space) => ({ name: space.name, selected: chosen.includes(space.space_id) }))}
      selectFeed={(index) => onChange(toggled(chosen, all[index]!))}
      selectAllObj={SELECT_ALL}
      selectAll={isAll}
      selectAllFeeds={() => onChange(isAll ? [] : all)}
    />
  );
}
