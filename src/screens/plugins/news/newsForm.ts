import type { NewsDays, NewsItemRecord } from '@/api/community/news';
import { firstBlank, firstProblem } from '@/components/forms/problems';
import { isOpenableLink } from '@/lib/format/links';

import { FIELDS_MISSING, INVALID_URL, NO_FEED, STILL_UPLOADING } from '../composer/checks';

/** The first is offered only when editing. */
export const NEWS_EXPIRY_OPTIONS: { value: NewsDays | 0; label: string }[] = [
  { value: 0, label: 'Expire now' },
  { value: 1, label: '1 day' },
  { value: 2, label: '2 days' },
  { value: 3, label: '3 days' },
  { value: 4, label: '4 days' },
  { value: 5, label: '5 days' },
  { value: 6, label: '6 days' },
  { value: 7, label: '1 week' },
  { value: 14, label: '2 weeks' },
  { value: 21, label: '3 weeks' },
  { value: 30, label: '1 month' },
];

export function newsFormOf(article: Partial<NewsItemRecord> = {}) {
  const { image_url, link_url = '', title = '', description = '', source = '', spaces = [] } = article;
  const days = article._id ? article.expiry_time : 1;
  const expiry_time = NEWS_EXPIRY_OPTIONS.find(({ value }) => value === days)?.value;
  return { image_url: image_url || undefined, link_url, title, description, source, expiry_time, spaces };
}

export type NewsForm = ReturnType<typeof newsFormOf>;

export const newsProblem = (form: NewsForm, isUploading: boolean, lacksFeed: boolean) =>
  firstProblem<NewsForm>(
    [isUploading && 'image_url', STILL_UPLOADING],
    [firstBlank(form, 'image_url', 'link_url', 'title', 'description'), FIELDS_MISSING],
    [!isOpenableLink(form.link_url) && 'link_url', INVALID_URL],
    [lacksFeed && 'spaces', NO_FEED],
  );
