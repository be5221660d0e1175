import axios, { type AxiosError, type AxiosResponse, getAdapter, type InternalAxiosRequestConfig } from 'axios';

import { appConfig } from '@/config/app';
import { device } from '@/platform/device';
import { withoutGaps } from '@/platform/dictation';
import { os } from '@/platform/os';
import { tokenStorage } from '@/platform/tokenStorage';

import { sparingMemory } from './largeUploads';
import { dropNulls, isHtml } from './replies';
import { withReportedSize } from './reportedSize';
import { recorded } from './requestLog';
import type { Client } from './row';
import { notifyTokenRefused, readSession, type Session, stored } from './session';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Overrides the stored session. */
    session?: Session;
  }
}

const JSON_TIME_LIMIT = 60_000;
const UPLOAD_TIME_LIMIT = 24 * 3_600_000;

function checkResponse(response: AxiosResponse) {
  if (isHtml(response.data)) throw new Error('The response is an HTML page');
  dropNulls(response.data);
  return response;
}

/** An HTML page and a gateway's plain text keep their status but lose their body, which must not be shown to members. */
function cleanError(error: AxiosError): never {
  const { response } = error;
  const isRecord = typeof response?.data === 'object' && !Array.isArray(response.data);
  if (response && (isHtml(response.data) || (response.status >= 500 && !isRecord))) response.data = '';
  dropNulls(response?.data);
  throw error;
}

const cleanBody = (body: unknown) => (typeof body === 'string' ? withReportedSize(withoutGaps(body)) : body);

function client(baseURL: string) {
  const adapter = recorded(sparingMemory(getAdapter(axios.defaults.adapter)));
  const transformRequest = [axios.defaults.transformRequest!, cleanBody].flat();
  const created = axios.create({ baseURL, timeout: JSON_TIME_LIMIT, adapter, transformRequest });
  created.interceptors.response.use(checkResponse, cleanError);
  return created;
}

export const clients = {
  apiClient: client(appConfig.baseURL),
  multipartApiClient: client(appConfig.baseURL),
  apiGatewayClient: client(appConfig.apiGatewaybaseUrl),
  logsClient: client(appConfig.logsBaseUrl),
} satisfies Record<Client, unknown>;

const mainClients = [clients.apiClient, clients.multipartApiClient];

type Request = InternalAxiosRequestConfig;

function setToken({ headers }: Request, token: string | null) {
  if (token) headers.set('Authorization', token);
  else headers.delete('Authorization');
}

function setContentType(request: Request) {
  if (request.data instanceof FormData) {
    // With a JSON type the form would go out as JSON text; the boundary comes with the sending.
    request.headers.setContentType('multipart/form-data');
    // Uploads have a stall limit instead. Not 0: iOS would give up after a minute of waiting for the response.
    request.timeout = UPLOAD_TIME_LIMIT;
  } else if (request.method === 'post') {
    request.headers.setContentType('application/json');
  }
}

async function signMainRequest(request: Request) {
  const { token, communityId } = request.session ?? (await readSession());
  setToken(request, token);
  setContentType(request);
  request.headers.set({
    OS: os,
    MODE: 'MOBILE_APP',
    RESTRICTLOGINS: 'enabled',
    communityid: communityId,
    platform: os,
    APPVERSION: device.appVersion,
    APPPACKAGENAME: device.bundleId,
    APPVERSIONCODE: device.buildNumber,
    ISDRIPONMOBILEAPP: 'true',
    DEVICEID: await device.uniqueId(),
  });
  return request;
}

/** A 401 resolves with undefined and signs out, unless the request used an older token. */
async function handleRefusal(error: AxiosError) {
  if (error.response?.status !== 401) throw error;
  const sent = error.config?.headers.get('Authorization') ?? null;
  if (sent === (await tokenStorage.fetchToken('authToken'))) notifyTokenRefused();
}

for (const main of mainClients) {
  main.interceptors.request.use(signMainRequest);
  main.interceptors.response.use(undefined, handleRefusal);
}

clients.apiGatewayClient.interceptors.request.use(async (request) => {
  setToken(request, await stored('authToken'));
  setContentType(request);
  request.headers.set('RESTRICTLOGINS', 'enabled');
  return request;
});

clients.logsClient.interceptors.request.use((request) => {
  if (!appConfig.logsBaseUrl) throw new Error('This build names no address for logs');
  return request;
});

export function setDefaultAuthorization(token: string | null) {
  for (const { defaults } of mainClients) {
    if (token) defaults.headers.common.Authorization = token;
    else delete defaults.headers.common.Authorization;
  }
}
