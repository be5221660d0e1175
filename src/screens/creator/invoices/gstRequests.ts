import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, ownMessage, requireRecord } from '@/api';
import type { GstSubmission } from '@/api/account/invoices';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { pickPicture, shrinkPicture } from '@/platform/media';
import { openKeptTexts } from '@/state/keptTexts';
import { showSnackbar } from '@/state/snackbar';

import type { InvoiceForm } from './invoiceForm';

const FETCH_FAILED = 'Unable to fetch GST Details, Please try again later';

const readDetails = () =>
  asPromise(accountApi.getGSTDetails, {}).then(
    (details) => details || {},
    (reason: unknown) => Promise.reject({ message: ownMessage(reason, FETCH_FAILED) }),
  );

/** Resolves to the stored details, if they could be read. Rejects if the details are refused. */
export async function submitDetails(body: GstSubmission, reread: ReturnType<typeof useGstDetails>['refetch']) {
  const { status } = await asPromise(accountApi.uploadGSTDetails, body).catch((reason: unknown) =>
    Promise.reject({ message: ownMessage(reason, 'Unable to upload Invoice details.') }),
  );
  const { data, error } = await reread();
  if (status === 'failed') return Promise.reject({ message: 'Your GST Verification is failed' });
  if (error) showSnackbar(FETCH_FAILED);
  return error ? undefined : data;
}

/** Each screen has its own key, so that one replacing the other fetches afresh. */
export const useGstDetails = (screen: string) =>
  useQuery({ queryKey: ['gstDetails', screen], queryFn: readDetails, ...oncePerVisit });

/** Resolves to undefined if cancelled. Any size is accepted; by default it is kept, so that the print stays legible. */
export async function pickCertificate(longestSide = Infinity) {
  const picked = await pickPicture('none');
  return picked ? shrinkPicture(picked, undefined, longestSide, 0.8) : undefined;
}

export const UPLOAD_FAILED = 'Unable to upload GST Certificate';

export const uploadCertificate = async (form: FormData) =>
  requireRecord(await asPromise(accountApi.uploadGSTCertificate, form), 'gstCertUrl').gstCertUrl;

const KEY = 'uploaded';
const openUploaded = () => openKeptTexts('gstCertificate');

/** Keeps an uploaded certificate for the invoice form, also if the member has left meanwhile. */
export const keepCertificate = (uploaded: Pick<InvoiceForm, 'gstCertUrl' | 'invoiceMailer'>) =>
  openUploaded().keep(KEY, uploaded);

export function takeCertificate() {
  const { all, keep } = openUploaded();
  const uploaded = all().get(KEY) as Parameters<typeof keepCertificate>[0] | undefined;
  keep(KEY, undefined);
  return uploaded;
}
