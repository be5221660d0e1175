import type { AxiosAdapter } from 'axios';

export type LoggedRequest = {
  id: number;
  method: string;
  address: string;
  /** In milliseconds. */
  sentAt: number;
  headers: string;
  body: string;
  /** Missing while the request is under way; 0 where nobody answered. */
  status?: number;
  duration?: number;
  reply?: string;
};

/** Tokens, sign-in codes and the like, by the names that they go under. */
const SECRET = /token|secret|password|authorization|cookie|^(otp|sec|code|hash)$/i;

const hide = (key: string, value: unknown) => (SECRET.test(key) && value ? '•••' : value);

/** JSON laid out for reading; other text stays as it is. */
function readable(value: unknown): string {
  if (value === undefined || value === null || value === '') return '';
  if (value instanceof FormData) return '(form)';
  try {
    return JSON.stringify(typeof value === 'string' ? JSON.parse(value) : value, hide, 2);
  } catch {
    return String(value);
  }
}

/** Addresses outside the backend can hold secrets themselves: their host has to do. */
const shorten = (address = '') => address.replace(/^(https?:\/\/[^/?#]+).*/, '$1');

let tell: ((request: LoggedRequest) => void) | undefined;
let count = 0;

/** Tells of each request as it goes out and again, under the same id, when it has ended. */
export function recordRequests(listener: typeof tell) {
  tell = listener;
}

/** What goes out is complete only in the adapter, behind everything that signs it. */
export const recorded =
  (send: AxiosAdapter): AxiosAdapter =>
  async (config) => {
    if (!tell) return send(config);
    const request: LoggedRequest = {
      id: ++count,
      method: config.method?.toUpperCase() ?? 'GET',
      address: shorten(config.url),
      sentAt: Date.now(),
      headers: readable(config.headers),
      body: readable(config.data ?? config.params),
    };
    const end = (status = 0, reply?: unknown) =>
      tell?.({ ...request, status, duration: Date.now() - request.sentAt, reply: readable(reply) });
    tell(request);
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
