import type { BroadcastPushReply, BroadcastPushRequest } from '@/api/community/broadcasts';
import type { InSpace } from '@/api/row';
import { firstProblem } from '@/components/forms/problems';
import { groupIndian } from '@/lib/format/numbers';

import {
  NO_PRODUCT,
  type Product,
  PRODUCT_KINDS,
  productId,
  type ProductKind,
  STILL_UPLOADING,
} from '../promotion/products';

export const AUDIENCES = {
  all: { label: 'All community members', endpoint: 'sendNotification' },
  'not-all': { label: 'Specific package members', endpoint: 'sendNotificationForPackages' },
  free: { label: 'Free members of the community', endpoint: 'sendNotificationToFreeUsers' },
  purchased: { label: 'Non-purchasers of selected offering', endpoint: 'sendNotificationToUnPurchasedUsers' },
} as const;

export type Audience = keyof typeof AUDIENCES;

export const PUSH_KINDS: ProductKind[] = [
  'group_channels',
  'automation_group',
  'course',
  'locked_message',
  'events',
  'webinar',
  'one_v_one',
  'ships',
];

export type Broadcast = {
  title: string;
  body: string;
  image: string | undefined;
  /** Whether the push opens a product. */
  hasProduct: boolean;
  kind?: ProductKind;
  product?: Product;
  /** Missing until one is selected. */
  audience?: Audience;
  packageIds: string[];
  premium: boolean;
};

export const BLANK: Broadcast = {
  title: '',
  body: '',
  image: undefined,
  hasProduct: false,
  packageIds: [],
  premium: false,
};

export const offeredAudiences = ({ hasProduct }: Broadcast, hasPackages: boolean) =>
  (Object.keys(AUDIENCES) as Audience[]).filter(
    (key) => (key !== 'not-all' || hasPackages) && (key !== 'purchased' || hasProduct),
  );

/** Always one of the offered audiences, so the push goes where the screen says. */
export function audienceOf(form: Broadcast, hasPackages: boolean): Audience {
  const { audience = 'not-all' } = form;
  return offeredAudiences(form, hasPackages).includes(audience) ? audience : 'all';
}

/** The form for the next push: only the recipients stay. */
export const cleared = ({ audience, packageIds, premium }: Broadcast): Broadcast => ({
  ...BLANK,
  audience: audience === 'purchased' ? 'all' : audience,
  packageIds,
  premium,
});

export const problemOf = (form: Broadcast, audience: Audience, isUploading: boolean) =>
  firstProblem<Broadcast>(
    [isUploading && 'image', STILL_UPLOADING],
    [audience === 'not-all' && !form.packageIds.length && 'packageIds', 'Please select at least one package.'],
    [form.hasProduct && !productId(form.product) && 'product', NO_PRODUCT],
  );

function destinationOf({ hasProduct, kind, product }: Broadcast): Partial<BroadcastPushRequest> {
  const offering_id = productId(product);
  if (!hasProduct || !kind || !product || !offering_id) return {};
  return {
    offering_id,
    offering_type:
      kind === 'group_channels' && product.type?.includes('group') ? 'groups' : PRODUCT_KINDS[kind].pushType,
    notification_context: {
      offering_id,
      url_prefix: product.url_prefix || product.c_url_prefix,
      ship_ids: product.ship_ids,
      slug: kind === 'ships' ? product.default_package_ref_code : product.slug || product.c_url_identifier,
      offline_event: kind === 'events' || !!product.offline_event,
    },
  };
}

export const requestOf = (form: Broadcast, audience: Audience, scope: InSpace): BroadcastPushRequest => ({
  ...scope,
  title: form.title.trim(),
  body: form.body.trim(),
  image_url: form.image ?? '',
  premium: form.premium,
  ...(audience === 'not-all' && { ship_ids: form.packageIds }),
  ...destinationOf(form),
});

export function resultText(reply: Partial<BroadcastPushReply> | undefined) {
  const count = Number(reply?.data?.total_users || reply?.data?.sent_count);
  return count > 0
    ? `Message Broadcasted successfully sent to ${groupIndian(count, 0)} members`
    : 'There are no active members for the following selection';
}
