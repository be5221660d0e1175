import type { FeedBanner } from '@/api/community/banners';
import { firstProblem } from '@/components/forms/problems';
import { isOpenableLink } from '@/lib/format/links';

import {
  isProductKind,
  NO_PRODUCT,
  type Product,
  PRODUCT_KINDS,
  productId,
  type ProductKind,
  productName,
} from '../promotion/products';

export const GUIDELINES = 'community_guidelines';

type BannerKind = Exclude<ProductKind, 'one_v_one'> | typeof GUIDELINES;

/** The URL, the kind and the product survive a change of `redirect`. */
export type BannerForm = {
  image: string | undefined;
  redirect: 'in-app' | 'external' | 'course-list';
  url: string;
  kind?: BannerKind;
  product?: Product;
  /** The ids of the selected feed spaces. */
  feeds: string[];
};

export const REDIRECTS = [
  { value: 'in-app', label: 'In-app product link', note: 'Users will be redirected to in-app offerings’ link' },
  { value: 'external', label: 'Outside app link', note: 'Users will be redirected to an external offerings’ link' },
  {
    value: 'course-list',
    label: 'Courses list',
    note:
      'Users will be redirected to a course catalog showing all courses, both standalone and part of package. Each ' +
      'card displays course price, best offer (if applicable), and certificate info. An updated app version is ' +
      'required for users to view this banner.',
  },
] as const;

const KINDS = ['group_channels', 'automation_group', 'webinar', 'course', 'locked_message', 'events', 'ships'] as const;

export const kindOptions = (hasGuidelines: boolean): { value: BannerKind; label: string }[] => [
  ...KINDS.map((value) => ({ value, label: PRODUCT_KINDS[value].banner })),
  ...(hasGuidelines ? [{ value: GUIDELINES, label: 'Community Guidelines' } as const] : []),
];

export function formOf(banner?: FeedBanner): BannerForm {
  const blank = { image: banner?.image, redirect: 'in-app', url: '', feeds: banner?.spaces ?? [] } as const;
  if (!banner) return blank;
  if (banner.offering_type === 'external') return { ...blank, redirect: 'external', url: banner.offering };
  if (banner.offering_type === 'course-list') return { ...blank, redirect: 'course-list' };
  return { ...blank, kind: banner.offering_type, product: banner.offering };
}

/** Whether the save button is enabled. */
export function isFilledIn({ image, redirect, url, kind, feeds }: BannerForm, hasSpaces: boolean) {
  const hasTarget = { 'in-app': !!kind, external: !!url, 'course-list': true }[redirect];
  return !!image && hasTarget && (!hasSpaces || feeds.length > 0);
}

export const problemOf = ({ redirect, url, kind, product }: BannerForm) =>
  firstProblem<BannerForm>(
    [redirect === 'external' && !isOpenableLink(url) && 'url', 'Please add valid URL'],
    [redirect === 'in-app' && kind !== GUIDELINES && !productId(product) && 'product', NO_PRODUCT],
  );

function targetOf({ redirect, url, kind = GUIDELINES, product = {} }: BannerForm) {
  if (redirect === 'external') return { offering_type: redirect, offering: url };
  if (redirect === 'course-list') return { offering_type: redirect, offering: {} };
  return kind === GUIDELINES ? { offering_type: kind, offering: {} } : { offering_type: kind, offering: product };
}

export function bannerOf(form: BannerForm, space_id?: string, edited?: FeedBanner): FeedBanner {
  const spaces = form.feeds.length || !space_id ? form.feeds : [space_id];
  return {
    id: edited?.id,
    image: form.image ?? '',
    ...targetOf(form),
    space_id,
    spaces,
    removed_spaces: edited?.spaces?.filter((id) => !spaces.includes(id)) ?? [],
    show_list: form.redirect === 'course-list',
  };
}

/** The list with a banner added at the top, or in place of `edited`. A new banner has no id until the next start. */
export function withBanner(list: FeedBanner[], banner: FeedBanner, edited?: FeedBanner) {
  const contentOf = ({ image, offering_type, offering }: FeedBanner) =>
    JSON.stringify([image, offering_type, offering]);
  const place = list.findIndex(
    (other) => edited && (edited.id && other.id ? other.id === edited.id : contentOf(other) === contentOf(edited)),
  );
  return place < 0 ? [banner, ...list] : list.map((other, index) => (index === place ? banner : other));
}

/** Describes what a banner opens. */
export function captionOf(banner: FeedBanner) {
  if (banner.offering_type === 'external') return banner.offering;
  if (banner.show_list) return 'Course List';
  if (banner.offering_type === GUIDELINES) return 'Community Guidelines';
  const product: Product = banner.offering ?? {};
  const kind = isProductKind(banner.offering_type) ? PRODUCT_KINDS[banner.offering_type] : undefined;
  return kind?.order ? `${kind.order}: ${product[kind.field] ?? productName(product)}` : productName(product);
}

/** Returns the list with one item moved up (-1) or down (1). */
export function moved<T>(list: T[], item: T, by: -1 | 1) {
  const others = list.filter((other) => other !== item);
  const place = Math.max(0, list.indexOf(item) + by);
  return [...others.slice(0, place), item, ...others.slice(place)];
}
