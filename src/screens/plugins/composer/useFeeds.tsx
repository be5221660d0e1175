import { useFormState } from '@/components/forms/edits';
import { FeedSelector } from '@/features/selling/FeedSelector';
import { toggled } from '@/lib/lists';
import { useAppSelector } from '@/state/store';

const SELECT_ALL = { id: 'selectall', name: 'Select all' };

/** The feeds that an article or a job is posted in. `selector` renders nothing in a community without feed spaces. */
export function useFeeds(initial: string[] = []) {
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const listed = useAppSelector(({ spaces }) => spaces.spaces) ?? [];
  const space_id = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  const [chosen, setChosen] = useFormState(initial);

  const all = listed.map((space) => space.space_id);
  const selected = all.filter((id) => chosen.includes(id));
  const isAll = selected.length === all.length;
  const toggle = (id: string) => setChosen(toggled(chosen, id));
  const active = space_id ? [space_id] : [];

  return {
    hasSpaces,
    isMissing: hasSpaces && !selected.length,
    /** The fields of the request. */
    target: { space_id, spaces: selected.length ? selected : active },
    selector: hasSpaces && (
      <FeedSelector
        feedSpaces={listed.map((space) => ({ name: space.name, selected: chosen.includes(space.space_id) }))}
        selectFeed={(index) => toggle(all[index]!)}
        selectAllObj={SELECT_ALL}
        selectAll={isAll}
        selectAllFeeds={() => setChosen(isAll ? [] : all)}
      />
    ),
  };
}
