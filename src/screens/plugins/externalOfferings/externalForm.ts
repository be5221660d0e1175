import type { ExternalOfferingRecord } from '@/api/community/externalOfferings';
import { firstBlank, firstProblem } from '@/components/forms/problems';
import { isOpenableLink } from '@/lib/format/links';

import { FIELDS_MISSING, STILL_UPLOADING } from '../composer/checks';

export function externalFormOf(item: Partial<ExternalOfferingRecord> = {}) {
  const { image_url, link = '', title = '', description = '' } = item;
  return { image_url: image_url || undefined, link, title, description };
}

export type ExternalForm = ReturnType<typeof externalFormOf>;

export const externalProblem = (form: ExternalForm, isUploading: boolean) =>
  firstProblem<ExternalForm>(
    [!isOpenableLink(form.link) && 'link', 'Please add valid URL'],
    [isUploading && 'image_url', STILL_UPLOADING],
    [firstBlank(form, 'image_url', 'title'), FIELDS_MISSING],
  );
