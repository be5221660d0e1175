import { tokenStorage } from '@/platform/tokenStorage';

import { type ApiResult, callBack, failure, fill, type Progress, REQUEST_FAILED, sendForResult } from '../endpoint';
import type { Row } from '../row';
import { affiliatesByHand, type GroupFilterReply, type GroupFilterRequest, type PushTokenRecord } from './affiliates';
import { coursesByHand, type CourseUpload, type DashboardFilter, type DashboardTabData } from './courses';
import { type ChannelDeletion, type ChannelDeletionKind, loginsByHand } from './logins';

type Done<S> = (result: ApiResult<S>) => void;
type Page = { limit: number; offset: number };

export const PUSH_TOKEN_KEY = 'token_value_v2';

/** The outcome itself instead of a callback; never rejects. */
const resultForm =
  <Q, S>(row: Row<Q, S>) =>
  (body: Q): Promise<ApiResult<S>> =>
    sendForResult(row, 'apiClient', body).catch(failure);

const call = <Q, S>(row: Row<Q, S>, body: unknown, done: Done<S>, extras?: Parameters<typeof sendForResult>[3]) =>
  callBack(() => sendForResult(row, 'apiClient', body, extras), done);

type UploadWithProgress = (
  form: FormData,
  onProgress: ((event: Progress) => void) | undefined,
  /** Aborting it ends the upload as a failed request. */
  cancel: AbortController | undefined,
  done: Done<CourseUpload>,
) => void;

const uploadWithProgress =
  (row: Row<FormData, CourseUpload>): UploadWithProgress =>
  (form, onUploadProgress, cancel, done) =>
    call(row, form, done, { onUploadProgress, signal: cancel?.signal });

export const accountByHand = {
  verifyEmail: resultForm(loginsByHand.verifyEmail),
  verifyAndUpdateEmail: resultForm(loginsByHand.verifyAndUpdateEmail),

  async deleteChannel(body: ChannelDeletion, kind: ChannelDeletionKind): Promise<{ status: number; message?: string }> {
    const { status, data } = await resultForm(fill(loginsByHand.deleteChannel, { kind }))(body);
    return { status, message: (data as unknown) === REQUEST_FAILED ? REQUEST_FAILED : data.message };
  },

  uploadCourseFile: uploadWithProgress(coursesByHand.uploadCourseFile),
  uploadCourseVideo: uploadWithProgress(coursesByHand.uploadCourseVideo),

  /** `uri` is the tab's own, as the dashboard's configuration gives it. */
  getDashboardTabsData(uri: string, filter: DashboardFilter, done: Done<DashboardTabData>) {
    const row = coursesByHand.getDashboardTabsData;
    call({ ...row, path: row.path.replace('*', () => uri) }, filter, done);
  },

  loadGroupsFilters(body: Page & Record<string, unknown>, done: Done<GroupFilterReply>) {
    const { limit, offset } = body;
    call(affiliatesByHand.loadGroupsFilters, body, done, { params: { limit, offset } });
  },
  loadFilteredGroups({ limit, offset }: Page, body: GroupFilterRequest, done: Done<GroupFilterReply>) {
    call(affiliatesByHand.loadFilteredGroups, body, done, { params: { limit, offset } });
  },

  /** Sends nothing when the backend already has this token. */
  async updateFirebaseToken(body: PushTokenRecord, done: (result: { status: number; data?: unknown }) => void) {
    if ((await tokenStorage.fetchToken(PUSH_TOKEN_KEY)) === body.token_value) return done({ status: 200 });
    const member = await tokenStorage.fetchToken('authToken');
    call(affiliatesByHand.updateFirebaseToken, body, async (result) => {
      // Signing out unregisters the phone: the next member must register it again.
      const isSame = member === (await tokenStorage.fetchToken('authToken'));
      if (result.status === 200 && isSame) await tokenStorage.setToken(PUSH_TOKEN_KEY, body.token_value);
      done(result);
    });
  },
};
