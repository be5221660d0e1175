import { tokenStorage } from '@/platform/tokenStorage';

import { type ApiResult, callBack, failure, fill, type Progress, sendForResult } from '../endpoint';
import type { Page, Row } from '../row';
import type { GroupFilterReply, GroupFilterRequest } from './automationGroups';
import type { ChannelDeletion, ChannelDeletionKind } from './chats';
import type { CourseUpload } from './courses';
import type { DashboardFilter, DashboardTabData } from './dashboard';
import type { PushTokenRecord } from './pushNotifications';
import { accountRowsByHand as rows } from './rows';

type Done<S> = (result: ApiResult<S>) => void;

export const PUSH_TOKEN_KEY = 'token_value_v2';

/** Resolves with the result instead of taking a callback; never rejects. */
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
  verifyEmail: resultForm(rows.verifyEmail),
  verifyAndUpdateEmail: resultForm(rows.verifyAndUpdateEmail),

  async deleteChannel(body: ChannelDeletion, kind: ChannelDeletionKind): Promise<{ status: number; message?: string }> {
    const { status, data } = await resultForm(fill(rows.deleteChannel, { kind }))(body);
    return { status, message: typeof data === 'string' ? data : data.message };
  },

  uploadCourseFile: uploadWithProgress(rows.uploadCourseFile),
  uploadCourseVideo: uploadWithProgress(rows.uploadCourseVideo),

  /** `uri` comes from the tab's entry in the dashboard config. */
  getDashboardTabsData(uri: string, filter: DashboardFilter, done: Done<DashboardTabData>) {
    const row = rows.getDashboardTabsData;
    call({ ...row, path: row.path.replace('*', () => uri) }, filter, done);
  },

  loadGroupsFilters(body: Page & Record<string, unknown>, done: Done<GroupFilterReply>) {
    const { limit, offset } = body;
    call(rows.loadGroupsFilters, body, done, { params: { limit, offset } });
  },
  loadFilteredGroups({ limit, offset }: Page, body: GroupFilterRequest, done: Done<GroupFilterReply>) {
    call(rows.loadFilteredGroups, body, done, { params: { limit, offset } });
  },

  /** Sends nothing when the backend already has this token. */
  async updateFirebaseToken(body: PushTokenRecord, done: (result: { status: number; data?: unknown }) => void) {
    if ((await tokenStorage.fetchToken(PUSH_TOKEN_KEY)) === body.token_value) return done({ status: 200 });
    const member = await tokenStorage.fetchToken('authToken');
    call(rows.updateFirebaseToken, body, async (result) => {
      // Signing out unregisters the phone: the next member must register it again.
      const isSame = member === (await tokenStorage.fetchToken('authToken'));
      if (result.status === 200 && isSame) await tokenStorage.setToken(PUSH_TOKEN_KEY, body.token_value);
      done(result);
    });
  },
};
