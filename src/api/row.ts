// Endpoints as plain data: the app builds its API functions from the rows, the sample backend its handlers.

export type Client = 'apiClient' | 'multipartApiClient' | 'apiGatewayClient' | 'logsClient';
type Method = 'GET' | 'POST' | 'PATCH';
type Path = `/${string}`;

type Options = {
  /** Overrides the API's default HTTP client. */
  via?: Client;
  /** Resolves with only the response's `message`. */
  form?: 'message';
  /** The response carries the auth token, which is stored before the callback runs. */
  signIn?: true;
};

/** What a request changes on the backend. `staleData.ts` in `src/state` lists what each makes outdated. */
export type Change =
  /** The member's settings, purchases of the membership, role and tabs, and the community's own record. */
  | 'rights'
  /** The posts, and what stands above and between them: banners and cards. */
  | 'feed'
  /** What the member has bought, booked or subscribed to. */
  | 'purchases'
  /** What the creator sells or gives away. */
  | 'products'
  /** Progress in courses. */
  | 'learning'
  | 'chats'
  | 'services'
  | 'events'
  /** Jobs, news, and other records of that area. */
  | 'plugins'
  | 'testimonials'
  /** Names, pictures, labels and roles of members. */
  | 'people'
  /** Groups and people of the Network tab. */
  | 'network'
  /** Which communities the member has. */
  | 'communities'
  | 'moderation';

type Effect = {
  /** May be empty: for what only its own screen shows. */
  changes: readonly Change[];
  /** The field of the body with the id of a record that no longer exists afterwards, so that it isn't read again. */
  removes?: string;
};

declare const types: unique symbol;

/** One endpoint: Q is the request body (the query for a GET), S the response. */
export type Row<Q, S> = Options & Partial<Effect> & { method: Method; path: string; [types]?: (body: Q) => S };

export const post = <Q = object, S = unknown>(path: Path, options: Options & Effect): Row<Q, S> => ({
  method: 'POST',
  path,
  ...options,
});

/** A POST that only reads. */
export const read = <Q = object, S = unknown>(path: Path, options?: Options): Row<Q, S> => ({
  method: 'POST',
  path,
  ...options,
});

export const get = <Q = void, S = unknown>(path: Path, options?: Options): Row<Q, S> => ({
  method: 'GET',
  path,
  ...options,
});

export const patch = <Q = object, S = unknown>(path: Path, options: Options & Effect): Row<Q, S> => ({
  method: 'PATCH',
  path,
  ...options,
});

/** Takes the FormData from `fileForm`. */
export const upload = <S = unknown>(path: Path) => post<FormData, S>(path, { via: 'multipartApiClient', changes: [] });

/** A body without keys. */
export type Empty = Record<string, never>;

/** The usual response envelope. */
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

/** Adds a `V2` twin of each row for communities with feed spaces: the same request under "v2". */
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
