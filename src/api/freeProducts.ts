/*
 * Describes the free product endpoints as a table of typed rows, which `jsonApi` in index.ts turns
 * into awaitable calls. Rows built with `post` name in `changes` the data they affect; rows built
 * with `read` name none.
 */
import type { LockedAudio, LockedFile, LockedImage, LockedVideo } from './account/lockedMessages';
import { type Page, post, read } from './row';

export type FreeProductRecord = {
  id: string;
  /**
   * Key for `getFreeProductByRefCode`; an edit identifies the product by `product_id` instead.
   */
  ref_code: string;
  /** The product's link without its scheme and code. */
  url_prefix: string;
  teaser_text: string;
  teaser_image?: string;
  locked_text?: string;
  locked_image?: LockedImage[];
  locked_video?: LockedVideo[];
  locked_file?: LockedFile[];
  locked_audio?: LockedAudio[];
  created_at?: string;
  creator_details?: { id: string; name?: string; p_pic?: string };
};

/**
 * `Required` strips the optional marks, so callers must pass all four locked lists and use null,
 * not omission, for the other two. A text-only product sends four empty arrays, `teaser_image:
 * null` and its `locked_text`.
 */
export type FreeProductRequest = Required<
  Pick<FreeProductRecord, 'teaser_text' | 'locked_image' | 'locked_video' | 'locked_file' | 'locked_audio'>
> & { teaser_image: string | null; locked_text: string | null };

/**
 * The flags come only with the lookup by code; the two list rows return bare records.
 */
type FreeProductReply = { product: FreeProductRecord; is_owner: boolean; is_redeemed: boolean };

export const freeProductRows = {
  addFreeProduct: post<FreeProductRequest, { product: FreeProductRecord }>('/api/free_product/add_new_free_product', {
    changes: ['products'],
  }),
  editFreeProduct: post<FreeProductRequest & { product_id: string }>('/api/free_product/edit_free_product', {
    changes: ['products'],
  }),
  getFreeProductByRefCode: read<{ ref_code: string }, FreeProductReply>(
    '/api/free_product/get_free_product_by_ref_code',
  ),
  redeemProduct: post('/api/free_product/redeem_free_product', { changes: ['purchases'] }),
  getCreatedFreeProducts: read<Page, FreeProductRecord[]>('/api/free_product/get_created_free_products'),
  getRedeemedFreeProducts: read<Page, FreeProductRecord[]>('/api/free_product/get_redeemed_products'),
};
