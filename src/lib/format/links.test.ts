import { cutAtLinks, isOpenableLink, webLink, withScheme } from './links';

test.each([
  ['Read https://example.org/a?b=c#d, then rest.', ['https://example.org/a?b=c#d']],
  ['(see HTTP://example.org/Bread_(food)).', ['HTTP://example.org/Bread_(food)']],
  ['www.example.org!\nhttps://b.example…', ['www.example.org', 'https://b.example']],
  ['[notes](https://example.org/notes)', ['https://example.org/notes']],
  [
    '“https://a.example”, «https://b.example/c» and ‘https://d.example’.',
    ['https://a.example', 'https://b.example/c', 'https://d.example'],
  ],
  [
    'https://a.example، https://b.example۔ https://c.example؟',
    ['https://a.example', 'https://b.example', 'https://c.example'],
  ],
  ['awww.cute and http:// or “https://” or asha@example.org', []],
])('finds the links in "%s"', (text, links) => {
  const parts = cutAtLinks(text);
  expect(parts.map((part) => part.text).join('')).toBe(text);
  expect(parts.filter(({ address }) => address).map((part) => part.text)).toEqual(links);
});

test('cuts a text full of links into a limited number of parts', () => {
  const text = 'www.a.example '.repeat(20_000);
  const parts = cutAtLinks(text);
  expect(parts.length).toBeLessThan(2010);
  expect(parts.map((part) => part.text).join('')).toBe(text);
});

test('adds a scheme to a URL without one', () => {
  expect(['example.org', 'Https://example.org', 'httpbin.org'].map(withScheme)).toEqual([
    'http://example.org',
    'Https://example.org',
    'http://httpbin.org',
  ]);
});

test('tells a link from other texts with a dot', () => {
  const links = [
    'example.org',
    'see a.b/c',
    'x@y.z',
    'https://example.org/',
    'https://savers.finance',
    'a.photography/b',
  ];
  expect(links.filter((text) => !isOpenableLink(text))).toEqual([]);
  expect(['example', 'The end. ', '.org', 'https://localhost', 'a..', 'javascript:a.b'].filter(isOpenableLink)).toEqual(
    [],
  );
});

test.each([
  [' shop.example/a ', 'https://shop.example/a'],
  ['http://shop.example', 'http://shop.example'],
  ['javascript:alert(a.b)', undefined],
  ['mailto:a@shop.example', undefined],
  ['', undefined],
])('the web link of "%s"', (text, link) => expect(webLink(text)).toBe(link));
