import { type Data, type ItemRef, type Page, post, read } from '../row';

type NewsContent = {
  /** The feed spaces that show it. */
  spaces: string[];
  title: string;
  description: string;
  image_url: string;
  /** The article. */
  link_url: string;
  source: string;
  category: 'Finance';
};

/** `expiry_time` in days. */
export type NewsItemRecord = NewsContent & { _id: string; expiry_time: number };

export type NewsDays = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 14 | 21 | 30;

/** Each also has a `V2` form for communities with feed spaces. */
export const newsPairs = {
  newsCreate: post<NewsContent & { space_id?: string; expiry_time: NewsDays }>('/api/community/news/create', {
    changes: ['plugins'],
  }),
  newsFetch: read<Page & { space_id?: string }, Data<NewsItemRecord[]>>('/api/community/news/fetch'),
  /** An `expiry_time` of 0 expires it at once, like a job's `deadline_time`. */
  newsUpdate: post<NewsContent & ItemRef & { expiry_time?: NewsDays | 0 }>('/api/community/news/update', {
    changes: ['plugins'],
  }),
  newsItemDelete: post<ItemRef>('/api/community/news/delete', { changes: ['plugins'] }),
};
