import { getBaseUrl } from '@/config/app';
import { buildSettings } from '@/platform/buildValues';

import { type ApiResult, callBack, failure, fill, orReject, send, sendForResult } from '../endpoint';
import type { Empty, Row } from '../row';
import type { CohortRequest, PublicOffersQuery } from './cohorts';
import type { UploadQuery, UploadReply } from './posts';
import { communityRowsByHand as rows } from './rows';

type RequestOptions = { params?: object };

const call = <Q, S>(row: Row<Q, S>, body?: unknown, options?: RequestOptions): Promise<S> =>
  orReject(send(row, 'multipartApiClient', body, options).then((reply) => reply!.data));

export const communityByHand = {
  async getAppDump() {
    const row = rows.getAppDump;
    return call({ ...row, path: (await getBaseUrl()) + row.path });
  },

  getSupportGroup: (body: Empty = {}) => call(rows.getSupportGroup, body),

  /** One file at a time; the third and fourth arguments are unused. */
  uploadFiles(
    query: UploadQuery,
    form: FormData,
    _progress: unknown,
    _cancel: unknown,
    done: (result: ApiResult<UploadReply>) => void,
  ) {
    callBack(() => sendForResult(rows.uploadFiles, 'multipartApiClient', form, { params: query }), done);
  },

  /** Rejects with the whole error response: callers need a 403's status as well as its body. */
  fetchCohort: (body: CohortRequest) =>
    send(rows.fetchCohort, 'multipartApiClient', body)
      .then((reply) => reply!.data)
      .catch((error) => {
        const { data } = failure(error);
        throw typeof data === 'string' ? data : error.response;
      }),

  getQuizResult: (contentId: string) => call(rows.getQuizResult, { contentId }),

  getCrestvaneOffering: (options?: RequestOptions) => call(rows.getCrestvaneOffering, undefined, options),
  fetchAllSpaces: (options?: RequestOptions) => call(rows.fetchAllSpaces, undefined, options),

  fetchCertificateDetails: ({ data: id }: { data: string }) => call(fill(rows.fetchCertificateDetails, { id })),

  updateBufferNudgeSeen: (
    body: { buffer_days_nudge_seen: true },
    // The typo is the backend's.
    { intallment_id, plan_id }: { intallment_id: string; plan_id: string },
  ) => call(fill(rows.updateBufferNudgeSeen, { installment: intallment_id, plan: plan_id }), body),

  /** Returns the raw axios promise: the whole response, undefined after a 401, errors unchanged. */
  getAllPublicOfferings: (_ignored: unknown, query: PublicOffersQuery) =>
    send(rows.getAllPublicOfferings, 'multipartApiClient', query),

  /** Reports a playback error to the team, if the build has a webhook URL for it. */
  sendVideoNotPlayingAlertToSlack: async (details: object) => {
    const { playbackAlertUrl, playbackAlertMembers } = buildSettings;
    if (!playbackAlertUrl) return undefined;
    const mentions = playbackAlertMembers
      .split(',')
      .filter(Boolean)
      .map((member) => `<@${member.trim()}>`);
    const text = `❌ ❌ ❌ Error in Playing Video ${mentions.join('')}${JSON.stringify(details)}`;
    const { default: axios } = await import('axios');
    return axios.post(playbackAlertUrl, { text });
  },
};
