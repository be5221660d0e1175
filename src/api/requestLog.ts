import type { AxiosAdapter } from 'axios';

export type LoggedRequest = {
  id: number;
  method: string;
  address: string;
  /** In milliseconds. */
  sentAt: number;
  headers: string;
  body: string;
  /** Undefined while pending; 0 if there was no response. */
  status?: number;
  duration?: number;
  reply?: string;
};

/** Keys whose values are redacted: tokens, OTPs and the like. */
const SECRET = /token|secret|password|authorization|cookie|^(otp|sec|code|hash)$/i;

const hide = (key: string, value: unknown) => (SECRET.test(key) && value ? '•••' : value);

/** Pretty-prints JSON; other text is returned unchanged. */
function readable(value: unknown): string {
  if (value === undefined || value === null || value === '') return '';
  if (value instanceof FormData) return '(form)';
  try {
    return JSON.stringify(typeof value === 'string' ? JSON.parse(value) : value, hide, 2);
  } catch {
    return String(value);
  }
}

/** External URLs can contain secrets, so only their origin is logged. */
const shorten = (address = '') => address.replace(/^(https?:\/\/[^/?#]+).*/, '$1');

let notify: ((request: LoggedRequest) => void) | undefined;
let count = 0;

/** Calls the listener when a request is sent and again, with the same id, when it settles. */
export function recordRequests(listener: typeof notify) {
  notify = listener;
}

/** Logs in the adapter, after the interceptors have added their headers. */
export const recorded =
  (send: AxiosAdapter): AxiosAdapter =>
  async (config) => {
    if (!notify) return send(config);
    const request: LoggedRequest = {
      id: ++count,
      method: config.method?.toUpperCase() ?? 'GET',
      address: shorten(config.url),
      sentAt: Date.now(),
      headers: readable(config.headers),
      body: readable(config.data ?? config.params),
    };
    const end = (status = 0, reply?: unknown) =>
      notify?.({ ...request, status, duration: Date.now() - request.sentAt, reply: readable(reply) });
    notify(request);
    try {
      const response = await send(config);
      end(response.status, response.data);
      return response;
    } catch (error) {
      const { response, message } = error as { response?: { status: number; data: unknown }; message?: string };
      end(response?.status, response ? response.data : message);
      throw error;
    }
  };
