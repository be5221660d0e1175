import type Ionicons from '@expo/vector-icons/Ionicons';

import type { Candle } from './prices';

export type Glyph = keyof typeof Ionicons.glyphMap;

export type Picture =
  | ('anika' | 'joren')
  | ('books' | 'bowl' | 'camera' | 'candles' | 'city' | 'cricket' | 'growth')
  | ('guitar' | 'hills' | 'laptop' | 'mic' | 'night' | 'plant' | 'sea');

export type Hex = `#${string}`;

/** Text colours aren't listed: they follow from the background. `cycle` colours the items of a list in turn. */
export type Colors = { page: Hex; surface: Hex; band: Hex; accent: Hex; cycle?: Hex[] };

export type Color = Hex | 'page' | 'surface' | 'band' | 'accent';

/** A colour, or the stops of a gradient. */
export type Fill = Color | Color[];

export type Line = string | { glyph: Glyph; text?: string; color?: Color; label?: string };

export type Item<P = never> = {
  id: string;
  title: string;
  picture?: Picture;
  /** Shown in place of a picture. */
  glyph?: Glyph;
  about?: string;
  /** An inner list shares one row. */
  lines?: (Line | Line[])[];
  /** A short text over the picture's corner or at the row's end. */
  badge?: string;
  /** From 0 to 100. */
  progress?: number;
  rating?: number;
  isDone?: boolean;
  lessons?: Item[];
  /** Overrides the page that its section opens. */
  opens?: P;
};

/** A width above 1 is in points, up to 1 a share of the window, below 0 that much less than the window; 0 stretches. */
type Size = [width: number, height: number];

type List<P> = { items: Item<P>[]; opens?: P };

type Kinds<P> = {
  top: {
    title?: string;
    /** A line above the title. */
    over?: string;
    /** A headline under the row. */
    heading?: string;
    /** A text at the row's end. */
    note?: string;
    logo?: { glyph: Glyph; size?: number; isRound?: boolean; isLast?: boolean };
    person?: { picture: Picture; size?: number; isSquare?: boolean; isFirst?: boolean; greeting?: string };
    /** The page that the person's picture opens. */
    opens?: P;
    fill?: Fill;
    picture?: Picture;
    height?: number;
    edge?: 'round' | 'rule' | 'accent';
    isCentered?: boolean;
  };
  text: {
    as: 'title' | 'heading' | 'label' | 'body' | 'note' | 'number' | 'tab' | 'rule' | 'gap';
    text?: string;
    glyph?: Glyph;
    color?: Color;
    isCentered?: boolean;
    link?: { label: string; opens: P };
  };
  panel: { fill: Fill; shape: 'header' | 'card' | 'sheet' | 'pill'; sections: Section<P>[] };
  cards: List<P> & {
    as: 'row' | 'column' | 'grid';
    card: 'picture' | 'beside' | 'bar';
    /** The picture's size. A height of 0 means 16:9. */
    size?: Size;
    /** Without a fill the card has no box. */
    fill?: Fill | 'cycle';
    title?: 'under' | 'centered' | 'accent' | 'above' | 'on' | 'flag' | 'none';
    action?: { label: string; as: 'band' | 'pill' | 'box'; fill?: Color };
    /** A glyph at the end of the title's row. */
    end?: Glyph;
    /** The label of the like button. */
    like?: string;
    showsPlay?: boolean;
    isVeiled?: boolean;
    hidesPercent?: boolean;
  };
  folds: {
    folds: { tag?: Line; sections?: Section<P>[]; title: string; line?: string; inside: Section<P>[] }[];
    tagFill?: Color;
  };
  lessons: List<P> & { mark: 'dot' | 'square' | 'dark' | 'diamond' | 'picture'; end?: Glyph; stripes?: Color[] };
  person: {
    picture?: Picture;
    shape?: 'circle' | 'ring' | 'square' | 'wide';
    place?: 'center' | 'left' | 'right' | 'beside';
    /** Pulls the picture halfway over the section above. */
    overlaps?: boolean;
    name?: string;
    lines?: string[];
    rows?: Line[];
  };
  tabs: {
    as: 'glow' | 'line' | 'pills' | 'capsule';
    tabs: Record<string, Section<P>[]>;
    glyphs?: Glyph[];
    /** The content scrolls under a fixed tab bar. The section must be among the page's `fixed` ones. */
    scrolls?: boolean;
  };
  pager: { pages: Section<P>[][]; hasDots?: boolean; peek?: number };
  chart: {
    as: 'line' | 'area' | 'candles';
    captions: string[];
    /** With more than one series, chips choose between them. */
    series: Record<string, Candle[]>;
    height?: number;
  };
  poll: { question: string; options: { title: string; votes: number }[] };
  questions: { questions: { question: string; answer: string }[]; fill: Color };
  carousel: List<P>;
  circles: List<P>;
  fixtures: { fixtures: { event: string; regions: [string, string]; date: string; time: string }[] };
  deck: List<P>;
  stack: List<P> & { handle: Color };
  posts: {
    posts: { author: Picture; name: string; handle: string; text: string; pictures: Picture[]; when: string[] }[];
  };
  video: object;
  index: { designs: Design[] };
};

export type Section<P = string> = { [K in keyof Kinds<P>]: { kind: K } & Kinds<P>[K] }[keyof Kinds<P>];

export type SectionOf<K extends Section['kind'], P = string> = Extract<Section<P>, { kind: K }>;

export type Page<P = string> = {
  sections: Section<P>[];
  /** How many of the first sections stay in place while the rest scrolls. */
  fixed?: number;
  ground?: { fill?: Fill; picture?: Picture; blur?: number; veil?: Hex };
  enters?: 'slide' | 'rise';
  hasBackToTop?: boolean;
};

export type Design<P extends string = string> = {
  name: string;
  /** Distinguishes designs that share a name. */
  variant?: string;
  shows: string;
  colors: Colors;
  /** A function makes a page about the item that was pressed. Every design also has the page "video". */
  pages: { [K in P]: Page<NoInfer<P> | 'video'> | ((item: Item) => Page<NoInfer<P> | 'video'>) };
};

/** Fails to compile if a section opens a page that the design lacks. */
export const design = <P extends string>(record: Design<P>): Design => record;

export const idOf = ({ name, variant }: Design) => (variant ? `${name}, ${variant}` : name);
