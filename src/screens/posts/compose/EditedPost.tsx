import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import { requireRecord } from '@/api';
import type { Activity } from '@/api/records';
import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';
import { spaceApi, useSpaceScope } from '@/state/community/requests';
import { store } from '@/state/store';

import { NothingToEdit } from './formParts';

/** The post selected for editing, captured on mount. Undefined unless it has one of these types. */
export function useSelectedPost(...types: Activity['activity_type'][]) {
  const [post] = useState(() => store.getState().feed.activeActivity.activeItem);
  return post && types.includes(post.activity_type) ? post : undefined;
}

type Props = { title: string; children: (post: Activity) => ReactNode };

function Loaded({ id, title, children }: Props & { id: string }) {
  const { space_id } = useSpaceScope();
  const query = useQuery({
    queryKey: ['editedPost', id],
    queryFn: async () => {
      const { data } = await spaceApi('getSingleActivity')({ space_id, activity_id: id });
      return requireRecord(data.activity_data, 'activity_id');
    },
    ...oncePerVisit,
  });
  return (
    <FormLoader title={title} header="community" query={query}>
      {children}
    </FormLoader>
  );
}

/** Reads the selected post, because the feed can have a shortened copy, which would replace the whole text. */
export function EditedPost({ types, ...props }: Props & { types: Activity['activity_type'][] }) {
  const post = useSelectedPost(...types);
  return post ? <Loaded id={post.activity_id} {...props} /> : <NothingToEdit title={props.title} />;
}
