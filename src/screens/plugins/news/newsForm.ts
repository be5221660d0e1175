import type { NewsDays, NewsItemRecord } from '@/api/community/news';
import { hasWebAddress } from '@/lib/format/links';

import {
  FIELDS_MISSING,
  firstProblem,
  INVALID_URL,
  isAnyBlank,
  NO_FEED,
  type Picture,
  STILL_UPLOADING,
} from '../composer/checks';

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
  const { link_url = '', title = '', description = '', source = '' } = article;
  const days = article._id ? article.expiry_time : 1;
  const expiry_time = NEWS_EXPIRY_OPTIONS.find(({ value }) => value === days)?.value;
  return { link_url, title, description, source, expiry_time };
}

export const newsProblem = (form: ReturnType<typeof newsFormOf>, picture: Picture, lacksFeed: boolean) =>
  firstProblem([
    [picture.isUploading, STILL_UPLOADING],
    [isAnyBlank(picture.url, form.title, form.description, form.link_url), FIELDS_MISSING],
    [!hasWebAddress(form.link_url), INVALID_URL],
    [lacksFeed, NO_FEED],
  ]);
