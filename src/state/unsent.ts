import { AppState } from 'react-native';

import { DAY, SECOND } from '@/lib/units';
import { fileExists } from '@/platform/fileExists';
import { tokenStorage } from '@/platform/tokenStorage';

import { session } from './auth/session';

type Texts = Partial<Record<string, { changedAt: number; value: unknown }>>;

const STORAGE_KEY = 'unsent';
const LIFETIME = 30 * DAY;
const WRITE_DELAY = SECOND;

/** The member's, since this run of the app began. */
let current: { member: string; texts: Texts; stored: Promise<void> } | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

const isLostFile = (value: unknown) =>
  typeof value === 'string' && /^(file|content|blob):/.test(value) && !fileExists(value);

const DATE = '$date';

/** JSON has no dates. */
function encode(this: Record<string, unknown>, name: string, value: unknown) {
  return this[name] instanceof Date ? { [DATE]: value } : value;
}

/** Drops the addresses and records of files that are gone: the system empties the folder that pickers write to. */
function decode(value: unknown): unknown {
  if (isLostFile(value)) return undefined;
  if (!value || typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.map(decode).filter((item) => item !== undefined);
  if (DATE in value) return new Date(value[DATE] as string);
  if ('uri' in value && isLostFile(value.uri)) return undefined;
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, decode(field)]));
}

function parse(json: string | null | false, member: string): Texts {
  try {
    const stored = JSON.parse(json || '{}') as { member?: string; texts?: Texts };
    if (stored.member !== member) return {};
    const fresh = Object.entries(stored.texts ?? {}).filter(([, text]) => text!.changedAt > Date.now() - LIFETIME);
    return Object.fromEntries(fresh.map(([key, text]) => [key, { ...text!, value: decode(text!.value) }]));
  } catch {
    return {};
  }
}

function open() {
  const member = session.get()?.member;
  if (!member) return (current = undefined);
  if (current?.member === member) return current;
  const opened = { member, texts: {} as Texts, stored: Promise.resolve() };
  opened.stored = tokenStorage.fetchToken(STORAGE_KEY).then((json) => {
    opened.texts = { ...parse(json, member), ...opened.texts };
  });
  return (current = opened);
}

async function write() {
  clearTimeout(timer);
  timer = undefined;
  const written = open();
  await written?.stored;
  // After a sign-out nothing may be written.
  if (!written || written !== open()) return;
  await tokenStorage.setToken(STORAGE_KEY, JSON.stringify({ member: written.member, texts: written.texts }, encode));
}

/**
 * Keeps what the member has written and not sent, until sign-out and for 30 days at most. The system can end the app
 * whenever another one is open. `value` is plain data; undefined drops it.
 */
export function keepUnsent(key: string, value: unknown) {
  const opened = open();
  if (!opened) return;
  opened.texts[key] = value === undefined ? undefined : { changedAt: Date.now(), value };
  timer ??= setTimeout(() => void write(), WRITE_DELAY);
}

/** Resolves to what is kept under the keys that start with `prefix`, without the prefix. */
export async function readUnsent<Value>(prefix: string): Promise<[key: string, value: Value][]> {
  const opened = open();
  await opened?.stored;
  if (!opened || opened !== open()) return [];
  return Object.entries(opened.texts)
    .filter(([key, text]) => text && key.startsWith(prefix))
    .map(([key, text]) => [key.slice(prefix.length), text!.value as Value]);
}

/** Writes at once when another app comes to the front. */
export function followLeaving() {
  AppState.addEventListener('change', (state) => void (state !== 'active' && timer && write()));
}
