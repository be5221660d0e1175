import type { Design, Item, Page, Section } from './design';

export const CAROUSEL_STEP = 305;

export function carouselScale(index: number, offset: number) {
  'worklet';
  return 1 - 0.15 * Math.abs(offset / CAROUSEL_STEP - index);
}

/** A star fills as soon as the rating reaches into it, except the fifth, which needs a full 5. */
export const fullStars = (rating: number) => (rating === 5 ? 5 : Math.min(4, Math.ceil(rating)));

/** Each option's share of the votes, with one more vote for the chosen option. */
export function pollShares(votes: number[], chosen: number) {
  const total = votes.reduce((sum, count) => sum + count, 1);
  return votes.map((count, index) => `${(((count + Number(index === chosen)) / total) * 100).toFixed(2)}%` as const);
}

export const inPairs = <T>(list: T[]) =>
  Array.from({ length: Math.ceil(list.length / 2) }, (_, row) => list.slice(row * 2, row * 2 + 2));

function childrenOf(section: Section): Section[] {
  if (section.kind === 'panel') return section.sections;
  if (section.kind === 'tabs') return Object.values(section.tabs).flat();
  if (section.kind === 'pager') return section.pages.flat();
  if (section.kind === 'folds') return section.folds.flatMap(({ sections = [], inside }) => [...sections, ...inside]);
  return [];
}

type Link = { item: Item<string>; opens?: string };

const linksIn = (sections: Section[]): Link[] =>
  sections.flatMap((section) =>
    'items' in section
      ? section.items.map((item) => ({ item, opens: item.opens ?? section.opens }))
      : linksIn(childrenOf(section)),
  );

const asSubject = ({ opens, ...item }: Item<string>): Item => item;

/** All links of a design, also those on pages that are made for an item. */
function linksOf({ pages }: Design) {
  const links = Object.values(pages).flatMap((page) => (typeof page === 'function' ? [] : linksIn(page.sections)));
  const followed = new Set<string>();
  // The list grows meanwhile.
  for (const { item, opens = '' } of links) {
    const page = Object.entries(pages).find(([name]) => name === opens)?.[1];
    const target = `${opens}/${item.id}`;
    if (typeof page !== 'function' || followed.has(target)) continue;
    followed.add(target);
    links.push(...linksIn(page(asSubject(item)).sections));
  }
  return links;
}

/** The item with this id, else the first that opens the page, else the design's first. */
function findItem(design: Design, page: string, id?: string): Item {
  const { name } = design;
  const links = linksOf(design);
  const leadingHere = links.filter(({ opens }) => opens === page);
  const link = [...leadingHere, ...links].find(({ item }) => item.id === id) ?? leadingHere[0] ?? links[0];
  return link ? asSubject(link.item) : { id: name, title: name };
}

const videoPage = ({ title }: Item): Page => ({
  ground: { fill: '#000000' },
  fixed: 2,
  sections: [{ kind: 'top', title }, { kind: 'video' }],
});

/** Returns the design's first page for an unknown name. */
export function findPage(design: Design, name = '', itemId?: string): Page {
  const [known, page] =
    name === 'video'
      ? [name, videoPage]
      : (Object.entries(design.pages).find(([key]) => key === name) ?? Object.entries(design.pages)[0]!);
  return typeof page === 'function' ? page(findItem(design, known, itemId)) : page;
}
