import type { OfferingCardItem, PackageRecord } from '@/api/records';

/** The kinds of offering that a banner or push can open: each screen's label, and the type that a push sends. */
export const PRODUCT_KINDS = {
  group_channels: {
    banner: 'Groups & channels',
    order: 'Groups & channels',
    push: 'Groups and Channels',
    field: 'name',
    pushType: 'channels',
  },
  automation_group: {
    banner: 'Automation Groups',
    order: 'Automation Group',
    push: 'Whatsapp and Telegram',
    field: 'name',
    pushType: 'automationgroups',
  },
  webinar: { banner: 'Webinars', order: 'Webinar', push: 'Webinars', field: 'title', pushType: 'webinars' },
  course: { banner: 'Courses', order: 'Course', push: 'Course', field: 'title', pushType: 'courses' },
  locked_message: {
    banner: 'Locked Message',
    order: 'Locked Message',
    push: 'Locked Message',
    field: 'teaser_text',
    pushType: 'lockedmessages',
  },
  events: { banner: 'Events', order: 'Event', push: 'Events', field: 'title', pushType: 'events' },
  ships: { banner: 'Packages', order: 'Package', push: 'Packages', field: 'name', pushType: 'Package' },
  one_v_one: { banner: '', order: '', push: 'One v one', field: 'title', pushType: 'onevone' },
} as const;

export type ProductKind = keyof typeof PRODUCT_KINDS;

export const isProductKind = (kind = ''): kind is ProductKind => Object.hasOwn(PRODUCT_KINDS, kind);

export type Product = Omit<OfferingCardItem, 'price'> & Pick<PackageRecord, 'default_package_ref_code'>;

export const productId = (product?: Product) => product?.id ?? product?._id;

export const productName = (product?: Product) => product?.name || product?.title || product?.teaser_text || '';

export const NO_PRODUCT = 'Please select a product';
export const STILL_UPLOADING = 'Please wait till image upload finish';
