import { accountRows, accountRowsByHand } from '../src/api/account/rows';
import { communityCallbackRows, communityRows, communityRowsByHand } from '../src/api/community/rows';
import { freeProductRows } from '../src/api/freeProducts';
import type { Row } from '../src/api/row';
import type { EndpointCall } from './answer';
import type { Area } from './area';
import type { Page } from './pages';

type AnyRow = Row<never, unknown>;
type Answer = (body: unknown, call: EndpointCall) => unknown;
type Endpoint = { name: string; row: AnyRow; pattern: RegExp; answer?: Answer };

const apis: [rows: Record<string, AnyRow>, answers: 'accountAnswers' | 'communityAnswers'][] = [
  [{ ...accountRows, ...accountRowsByHand, ...freeProductRows }, 'accountAnswers'],
  [{ ...communityRows, ...communityCallbackRows, ...communityRowsByHand }, 'communityAnswers'],
];

const prefixes: Partial<Record<string, string>> = { apiGatewayClient: '/gateway', logsClient: '/logs' };

const pathOf = ({ path, via }: AnyRow) => `${prefixes[via ?? ''] ?? ''}${path}`;

/** ":name" matches one path segment, "*" the rest of the path. */
const patternOf = (path: string) => new RegExp(`^${path.replace(/:\w+/g, '[^/]+').replace('*', '.*')}$`);

const emptyAnswer: Answer = () => ({});

function endpointsOf(areas: Area[]): Endpoint[] {
  const answered = new Map<string, string>();
  return apis.flatMap(([rows, api]) => {
    const entries = areas.flatMap((area) => [
      ...area[api].flatMap((subject) => Object.entries(subject) as [string, Answer][]),
      ...(area.needNoAnswer ?? []).filter((name) => name in rows).map((name) => [name, emptyAnswer] as const),
    ]);
    for (const [name] of entries) {
      const row = rows[name]!;
      const route = `${row.method} ${pathOf(row)}`;
      const other = answered.get(route);
      if (other) throw new Error(`${route} is answered twice, as ${other} and as ${name}. Keep one answer for both.`);
      answered.set(route, name);
    }
    const answers = new Map(entries);
    return Object.entries(rows).map(([name, row]) => ({
      name,
      row,
      pattern: patternOf(pathOf(row)),
      // "xV2" falls back to the answer of "x".
      answer: answers.get(name) ?? answers.get(name.replace(/V2$/, '')),
    }));
  });
}

function pagesOf(areas: Area[]) {
  const pages = new Map<string, { pattern: RegExp; page: Page }>();
  for (const [path, page] of areas.flatMap((area) => Object.entries(area.pages ?? {}))) {
    const pattern = patternOf(path);
    if (pages.has(pattern.source)) throw new Error(`The page ${path} is served twice.`);
    pages.set(pattern.source, { pattern, page });
  }
  return [...pages.values()];
}

/** Throws if an endpoint is answered twice or a page is served twice. */
export function createRouter(areas: Area[]) {
  const endpoints = endpointsOf(areas);
  const pages = pagesOf(areas);
  return {
    /** Where several names share a method and path, calls are recorded under the name that has the answer. */
    findEndpoint(method: string, path: string) {
      const matching = endpoints.filter(({ row, pattern }) => row.method === method && pattern.test(path));
      return matching.find(({ answer }) => answer) ?? matching[0];
    },
    findPage: (path: string) => pages.find(({ pattern }) => pattern.test(path))?.page,
  };
}
