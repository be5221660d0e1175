import { createReadStream, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { basename, extname, join, normalize } from 'node:path';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';

import { asJson, type Call, Refusal } from './answer';
import { areas } from './areas';
import { chatAnswers } from './chat/answers';
import { UnknownQuery } from './chat/filters';
import { ChatSockets, holderOf } from './chat/sockets';
import { htmlPage } from './pages';
import { createRouter } from './router';
import { createState, type StateName } from './state';

const { findEndpoint, findPage } = createRouter(areas);

type Exception = {
  status?: number;
  body?: unknown;
  delay?: number;
  until?: Promise<void>;
  /** The request takes effect at once; only its response is delayed or fails. */
  isDone?: boolean;
  /** Changes a copy of the normal response. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- Edits break the response's type on purpose.
  edit?: (reply: any) => unknown;
};

type ReceivedCall = { name: string; headers: IncomingMessage['headers']; body: unknown };

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.json': 'application/json',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.srt': 'application/x-subrip',
  '.vtt': 'text/vtt',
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

/** Logs an unexpected error and turns it into a 500. */
function refusalOf(error: unknown) {
  if (error instanceof Refusal) return error;
  console.error(error);
  return new Refusal(500, { message: 'The sample backend failed' });
}

const MEDIA = join(__dirname, 'media');
const API = /^\/(cd|api|internal|gateway|logs|chat-service)\//;

/** Writes the headers and returns which bytes to send. Media players need range requests to seek. */
function writeRangeHead(type: string, size: number, { headers }: IncomingMessage, response: ServerResponse) {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  const start = Number(first ?? 0);
  const end = Math.min(last ? Number(last) : size - 1, size - 1);
  response.writeHead(first ? 206 : 200, {
    'Content-Type': type || 'application/octet-stream',
    'Content-Length': end - start + 1,
    'Accept-Ranges': 'bytes',
    ...(first && { 'Content-Range': `bytes ${start}-${end}/${size}` }),
  });
  return { start, end };
}

function sendFile(file: string, request: IncomingMessage, response: ServerResponse) {
  const found = statSync(file, { throwIfNoEntry: false });
  if (!found?.isFile()) return false;
  createReadStream(file, writeRangeHead(TYPES[extname(file)] ?? '', found.size, request, response)).pipe(response);
  return true;
}

export class SampleBackend {
  state = createState();
  /** The requests received, oldest first. */
  calls: ReceivedCall[] = [];
  /** Files under /media/late are 404 until this is set. */
  hasLateMedia = false;
  /** Requests that have no answer. Any entry fails the running browser test. */
  unknown: string[] = [];

  readonly chatSockets = new ChatSockets();

  private exceptions = new Map<string, Exception[]>();
  private refusedTokens = new Map<string, string>();
  private seenTokens = new Set<string>();
  // The phone tests share this event loop and block it for seconds: an idle timeout would reset a reused connection.
  private server = createServer({ keepAliveTimeout: 0 }, (request, response) => void this.handle(request, response));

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

  /** Starts over from the seed, or from a named state. */
  reset(name?: StateName) {
    this.state = createState(name);
    this.chatSockets.serve(this.state);
    this.calls = [];
    this.unknown = [];
    this.hasLateMedia = false;
    this.exceptions.clear();
    this.refusedTokens.clear();
    this.seenTokens.clear();
  }

  /**
   * Fails or delays the next calls of this endpoint, one call per exception.
   * Chat calls are named "chat.sendMessage" and so on.
   */
  next(name: string, ...exceptions: Exception[]) {
    this.exceptions.set(name, [...(this.exceptions.get(name) ?? []), ...exceptions]);
  }

  /** Holds back the next response of this endpoint. Returns the function that releases it. */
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

  private callBy(token: string | undefined): Call {
    const member = this.memberOf(token);
    return {
      state: this.state,
      member() {
        if (!member) throw new Refusal(401, { message: 'Please sign in' });
        return member;
      },
    };
  }

  private unanswered(request: string, status: number) {
    const message = `The sample backend has no answer for ${request}`;
    this.unknown.push(message);
    console.error(message);
    return new Refusal(status, { message });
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

  private backendCall({ method = '', headers }: IncomingMessage, { pathname, searchParams: query }: URL) {
    const endpoint = findEndpoint(method, pathname);
    if (!endpoint) return undefined;
    const { name, row, answer } = endpoint;
    const run = (body: unknown) => {
      if (!answer) throw this.unanswered(`${name} (${method} ${pathname})`, 501);
      const communityId = String(headers.communityid ?? '');
      const reply = answer(body, { ...this.callBy(headers.authorization), path: pathname, query, communityId }) ?? {};
      return row.form === 'message' ? { message: reply } : reply;
    };
    return { name, run };
  }

  private async answer(request: IncomingMessage, url: URL) {
    const call = this.chatCall(request, url) ?? this.backendCall(request, url);
    if (!call) throw this.unanswered(`${request.method} ${url.pathname}`, 404);
    const { name, run } = call;
    const body = await readBody(request, url.searchParams);
    this.calls.push({ name, headers: request.headers, body });
    const exception = this.exceptions.get(name)?.shift();
    const reply = exception?.isDone ? structuredClone(await run(body)) : undefined;
    if (exception?.delay) await wait(exception.delay);
    await exception?.until;
    if (exception?.status) throw new Refusal(exception.status, exception.body);
    if (!exception?.edit) return reply ?? run(body);
    const edited = structuredClone(reply ?? (await run(body)));
    exception.edit(edited);
    return edited;
  }

  private async handle(request: IncomingMessage, response: ServerResponse) {
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '*');
    response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PATCH');
    const url = new URL(request.url ?? '/', 'http://localhost');
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    if (await this.sendPage(request, url, response)) return;
    if (await this.sendUpload(request, url, response)) return;
    if (this.sendFile(request, url, response)) return;

    let status = 200;
    let body: unknown;
    try {
      body = await this.answer(request, url);
    } catch (error) {
      if (error instanceof UnknownQuery) this.unknown.push(error.message);
      ({ status, body } = refusalOf(error));
    }
    if (typeof body === 'string' && body.startsWith('<')) {
      return response.writeHead(status, { 'Content-Type': TYPES['.html'] }).end(body);
    }
    response.writeHead(status, { 'Content-Type': 'application/json' });
    response.end(asJson(body, request.headers.host));
  }

  private async sendPage(request: IncomingMessage, url: URL, response: ServerResponse) {
    const page = findPage(url.pathname);
    if (!page) return false;
    const form = new URLSearchParams(await text(request));
    let reply: Response;
    try {
      const member = () => this.callBy(url.searchParams.get('authToken') ?? undefined).member();
      reply = page({ state: this.state, member, method: request.method ?? '', url, form });
    } catch (error) {
      const { status, body } = refusalOf(error);
      reply = htmlPage((body as { message?: string }).message ?? 'Refused', '', { status });
    }
    response.writeHead(reply.status, Object.fromEntries(reply.headers)).end(await reply.text());
    return true;
  }

  private async sendUpload(request: IncomingMessage, { pathname }: URL, response: ServerResponse) {
    const [, name] = /^\/media\/uploads\/(.+)$/.exec(pathname) ?? [];
    const file = name && this.state.uploads.get(decodeURIComponent(name));
    if (!file) return false;
    const { start, end } = writeRangeHead(file.type, file.size, request, response);
    response.end(Buffer.from(await file.slice(start, end + 1).arrayBuffer()));
    return true;
  }

  private sendFile(request: IncomingMessage, url: URL, response: ServerResponse) {
    if (request.method !== 'GET') return false;
    const path = normalize(url.pathname.replace(/%20/g, ' '));
    const late = path.startsWith('/media/late/');
    if (late && !this.hasLateMedia) return !!response.writeHead(404).end();
    // Every document URL serves the same file.
    if (path.startsWith('/media/documents/')) return sendFile(join(MEDIA, 'document.pdf'), request, response);
    if (path.startsWith('/media/')) return sendFile(join(MEDIA, basename(path)), request, response);
    // Browsers request it for every page that opens in its own tab, such as a checkout.
    if (path === '/favicon.ico') return sendFile(join(MEDIA, 'logo.webp'), request, response);
    if (!this.appFolder || API.test(path)) return false;
    // Any other path is a deep link, so serve the app.
    return [path, 'index.html'].some((name) => sendFile(join(this.appFolder!, name), request, response));
  }
}
