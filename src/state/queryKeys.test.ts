import { queryKeys } from './queryKeys';

const { readdirSync, readFileSync } = require('node:fs');

const KEYS = /(?:queryKey: |[kK]ey\w* = (?:\(.*\) => )?|Query\()\[\s*'(\w+)'|= \['(\w+)'\]/g;

test('each query name belongs to one file, so that no query gets the data of another', () => {
  const owners: Record<string, string[]> = {};
  for (const [name] of Object.values(queryKeys)) (owners[name] ??= []).push('queryKeys.ts');
  for (const file of readdirSync('src', { recursive: true })) {
    if (!/(?<!\.test)\.tsx?$/.test(file)) continue;
    const found = (readFileSync(`src/${file}`, 'utf8') as string).matchAll(KEYS);
    for (const name of new Set([...found].map(([, first, only]) => first ?? only!))) (owners[name] ??= []).push(file);
  }
  expect(Object.keys(owners)).toEqual(expect.arrayContaining(['purchases', 'landingPage', 'serviceForm']));
  expect(Object.entries(owners).filter(([, files]) => files.length > 1)).toEqual([]);
});
