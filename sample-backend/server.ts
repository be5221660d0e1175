import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { createReadStream, statSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { basename, extname, join, normalize } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import { asJson, type Call, Refusal } from './answer';
import { chatAnswers } from './chat/answers';
import { UnknownQuery } from './chat/filters';
import { ChatSockets, holderOf } from './chat/sockets';
import { sendCheckout } from './chatOfferings/checkout';
import { sendPage } from './pages';
import { sendPlaces } from './account/places';
import { findEndpoint } from './router';
import { type StateName, states } from './state';

type Exception = {
  status?: number;
  body?: unknown;
  delay?: number;
  until?: Promise<void>;
  /** The call is carried out at once; only its answer is late or lost. */
  isDone?: boolean;
};

export type ReceivedCall = { name: string; headers: IncomingMessage['headers']; body: unknown };

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.json': 'application/json',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.m3u8': 'application/vnd.apple.mpegurl',
};

async function readBody(request: IncomingMessage, query: URLSearchParams): Promise<unknown> {
  if (request.method === 'GET') return Object.fromEntries(query);
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const body = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  if (type.startsWith('multipart/form-data')) {
    return new Response(body, { headers: { 'content-type': type } }).formData();
  }
  return body.length ? JSON.parse(body.toString()) : undefined;
}

const MEDIA = join(__dirname, 'media');
const API = /^\/(api|internal|gateway|logs|chat-service)\//;

/** Players ask for pieces of a file. */
function sendFile(file: string, { headers }: IncomingMessage, response: ServerResponse) {
  const found = statSync(file, { throwIfNoEntry: false });
  if (!found?.isFile()) return false;
  const { size } = found;
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  const start = Number(first ?? 0);
  const end = Math.min(last ? Number(last) : size - 1, size - 1);
  response.writeHead(first ? 206 : 200, {
    'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
    'Content-Length': end - start + 1,
    'Accept-Ranges': 'bytes',
    ...(first && { 'Content-Range': `bytes ${start}-${end}/${size}` }),
  });
  createReadStream(file, { start, end }).pipe(response);
  return true;
}

export class SampleBackend {
  state = states.sample();
  /** What the app has sent, oldest first. */
  calls: ReceivedCall[] = [];
  /** The files below /media/late are there. */
  hasLateMedia = false;
  /** Requests to addresses that no endpoint has. */
  unknown: string[] = [];

  readonly chatSockets = new ChatSockets();

  private exceptions = new Map<string, Exception[]>();
  private refusedTokens = new Map<string, string>();
  private seenTokens = new Set<string>();
  private server = createServer((request, response) => void this.handle(request, response));

  /** `appFolder`: an exported app to serve beside the endpoints. */
  constructor(private appFolder?: string) {
    this.chatSockets.serve(this.state);
    this.server.on('upgrade', (...upgrade) => this.chatSockets.upgrade(...upgrade));
  }

  async start(port = 0) {
    await new Promise<void>((resolve, reject) => {
      this.server.once('error', reject).listen(port, '127.0.0.1', resolve);
    });
    return `http://127.0.0.1:${(this.server.address() as AddressInfo).port}`;
  }

  stop() {
    this.chatSockets.close();
    this.server.closeAllConnections();
    this.server.close();
  }

  /** Forgets everything and begins anew. */
  reset(name: StateName = 'sample') {
    this.state = states[name]();
    this.chatSockets.serve(this.state);
    this.calls = [];
    this.unknown = [];
    this.hasLateMedia = false;
    this.exceptions.clear();
    this.refusedTokens.clear();
    this.seenTokens.clear();
  }

  /** The next call of this function, and one more for each further exception, is answered otherwise or late. The chat's are called "chat.sendMessage" and so on. */
  next(name: string, ...exceptions: Exception[]) {
    this.exceptions.set(name, [...(this.exceptions.get(name) ?? []), ...exceptions]);
  }

  /** The next call of this function is answered once the test calls what this gives. */
  hold(name: string, exception?: Exception) {
    let answer = () => {};
    this.next(name, { ...exception, until: new Promise((done) => (answer = done)) });
    return () => answer();
  }

  /** Every token that the app has used so far is answered 401 from now on. */
  refuseTokens(message = 'expired') {
    for (const token of this.seenTokens) this.refusedTokens.set(token, message);
  }

  callsOf = (name: string) => this.calls.filter((call) => call.name === name);

  private memberOf(token: string | undefined) {
    if (!token) return undefined;
    this.seenTokens.add(token);
    const message = this.refusedTokens.get(token);
    const member = this.state.members.find(({ id }) => token.startsWith(`${id}.`));
    if (message || !member) throw new Refusal(401, { message: message ?? 'Please sign in' });
    return member;
  }

  private chatCall({ headers }: IncomingMessage, { pathname }: URL) {
    const [, name = ''] = /^\/chat-service\/(\w+)$/.exec(pathname) ?? [];
    if (!Object.hasOwn(chatAnswers, name)) return undefined;
    const run = (body: unknown) => {
      const me = holderOf(this.state, headers.authorization);
      if (!me) throw new Refusal(401, { message: 'Please sign in' });
      return chatAnswers[name as keyof typeof chatAnswers](body as never, { state: this.state, me }) ?? {};
    };
    return { name: `chat.${name}`, run };
  }

  private backendCall({ method = '', headers }: IncomingMessage, { pathname }: URL) {
    const endpoint = findEndpoint(method, pathname);
    if (!endpoint) return undefined;
    const { name, row, answer } = endpoint;
    const run = (body: unknown) => {
      const member = this.memberOf(headers.authorization);
      const call: Call = {
        state: this.state,
        member() {
          if (!member) throw new Refusal(401, { message: 'Please sign in' });
          return member;
        },
      };
      const reply = answer?.(body, call) ?? {};
      return row.form === 'message' ? { message: reply } : reply;
    };
    return { name, run };
  }

  private async answer(request: IncomingMessage, url: URL) {
    const call = this.chatCall(request, url) ?? this.backendCall(request, url);
    if (!call) {
      this.unknown.push(`${request.method} ${url.pathname}`);
      throw new Refusal(404, { message: 'No such endpoint' });
    }
    const { name, run } = call;
    const body = await readBody(request, url.searchParams);
    this.calls.push({ name, headers: request.headers, body });
    const exception = this.exceptions.get(name)?.shift();
    const reply = exception?.isDone ? structuredClone(await run(body)) : undefined;
    if (exception?.delay) await wait(exception.delay);
    await exception?.until;
    if (exception?.status) throw new Refusal(exception.status, exception.body);
    return reply ?? run(body);
  }

  private async handle(request: IncomingMessage, response: ServerResponse) {
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '*');
    response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PATCH');
    const url = new URL(request.url ?? '/', 'http://localhost');
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    if (sendPage(url, response) || sendPlaces(url, response)) return;
    if (sendCheckout(request, url, response, { state: this.state, memberOf: (token) => this.memberOf(token) })) return;
    if (await this.sendUpload(url, response)) return;
    if (this.sendFile(request, url, response)) return;

    let status = 200;
    let body: unknown;
    try {
      body = await this.answer(request, url);
    } catch (error) {
      if (error instanceof UnknownQuery) this.unknown.push(error.message);
      if (!(error instanceof Refusal)) console.error(error);
      status = error instanceof Refusal ? error.status : 500;
      body = error instanceof Refusal ? error.body : { message: 'The sample backend failed' };
    }
    response.writeHead(status, { 'Content-Type': 'application/json' });
    response.end(asJson(body, request.headers.host));
  }

  private async sendUpload({ pathname }: URL, response: ServerResponse) {
    const [, name] = /^\/media\/uploads\/(.+)$/.exec(pathname) ?? [];
    const file = name && this.state.uploads.get(decodeURIComponent(name));
    if (!file) return false;
    response.writeHead(200, { 'Content-Type': file.type || 'application/octet-stream' });
    response.end(Buffer.from(await file.arrayBuffer()));
    return true;
  }

  private sendFile(request: IncomingMessage, url: URL, response: ServerResponse) {
    if (request.method !== 'GET') return false;
    const path = normalize(url.pathname.replace(/%20/g, ' '));
    const late = path.startsWith('/media/late/');
    if (late && !this.hasLateMedia) return !!response.writeHead(404).end();
    // One file stands for every document.
    if (path.startsWith('/media/documents/')) return sendFile(join(MEDIA, 'document.pdf'), request, response);
    if (path.startsWith('/media/')) return sendFile(join(MEDIA, basename(path)), request, response);
    if (!this.appFolder || API.test(path)) return false;
    // What is no file is a link that the app opens.
    return [path, 'index.html'].some((name) => sendFile(join(this.appFolder!, name), request, response));
  }
}
