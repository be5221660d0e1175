// Endpoints as plain data: the app makes its calls from the rows, the sample backend its answers.

export type Client = 'apiClient' | 'multipartApiClient' | 'apiGatewayClient' | 'logsClient';
export type Method = 'GET' | 'POST' | 'PATCH';

type Options = {
  /** Another client than the rest of the set. */
  via?: Client;
  /** The caller gets the `message` of the reply alone. */
  form?: 'message';
  /** The reply carries the member's token, to be stored before the caller goes on. */
  signIn?: true;
};

declare const types: unique symbol;

/** One endpoint: Q is the body (of a GET the query), S what the caller gets. */
export type Row<Q, S> = Options & { method: Method; path: string; [types]?: (body: Q) => S };

export const post = <Q = object, S = unknown>(path: string, options?: Options): Row<Q, S> => ({
  method: 'POST',
  path,
  ...options,
});

export const get = <Q = void, S = unknown>(path: string, options?: Options): Row<Q, S> => ({
  method: 'GET',
  path,
  ...options,
});

export const patch = <Q = object, S = unknown>(path: string, options?: Options): Row<Q, S> => ({
  method: 'PATCH',
  path,
  ...options,
});

/** Takes the form that `fileForm` makes. */
export const upload = <S = unknown>(path: string) => post<FormData, S>(path, { via: 'multipartApiClient' });

/** A body without keys. */
export type Empty = Record<string, never>;

/** The usual envelope of a reply. */
export type Data<T> = { data: T };

export type Page = { limit: number; offset: number };

export type CommunityPage = Page & { community_id: string };

/** `space_id` is omitted when no feed space is open. */
export type InSpace = { community_id: string; space_id?: string };

export type RefCode = { refCode: string };

/** Identifies an event, news item or job. */
export type ItemRef = { _id: string; space_id?: string };

type Rows = Record<string, Options & { method: Method; path: string }>;
type Spaces<T> = T & { [K in keyof T & string as `${K}V2`]: T[K] };

/** Adds the form that communities with feed spaces call: the same request under "v2". */
export const withSpaces = <T extends Rows>(rows: T) =>
  ({
    ...rows,
    ...Object.fromEntries(
      Object.entries(rows).map(([name, row]) => [
        `${name}V2`,
        { ...row, path: row.path.replace('/api/community/', '/api/community/v2/') },
      ]),
    ),
  }) as Spaces<T>;
