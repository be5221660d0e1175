import type { ExternalOfferingRecord } from '@/api/community/externalOfferings';
import { hasWebAddress } from '@/lib/format/links';

import { FIELDS_MISSING, firstProblem, isAnyBlank, type Picture, STILL_UPLOADING } from '../composer/checks';

export const externalFormOf = ({ link = '', title = '', description = '' }: Partial<ExternalOfferingRecord> = {}) => ({
  link,
  title,
  description,
});

export const externalProblem = ({ link, title }: ReturnType<typeof externalFormOf>, picture: Picture) =>
  firstProblem([
    [!hasWebAddress(link), 'Please add valid URL'],
    [picture.isUploading, STILL_UPLOADING],
    [isAnyBlank(picture.url, title), FIELDS_MISSING],
  ]);
