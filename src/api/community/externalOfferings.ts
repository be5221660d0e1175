/*
 * Binds the calls that create, edit, list and delete links to outside pages to their paths and
 * payload types. Exclusive content and external products share one create path and one update
 * path, so the description is what sets their payloads apart.
 */
import { type Data, type Page, post, read } from '../row';

/** A link to a page outside the app: exclusive content has a description, an external product none. */
export type ExternalOfferingRecord = {
  _id: string;
  creator_id: string;
  image_url: string;
  link: string;
  title: string;
  subtitle: '';
  /**
   * Optional because one fetch returns both kinds in the same list, so a reader has to test for
   * it.
   */
  description?: string;
};

/**
 * Leaving the key out makes a literal with a description a compile error, while `Required` in the
 * exclusive content rows makes the same key mandatory.
 */
type ExternalProduct = Omit<ExternalOfferingRecord, 'description'>;

export const externalOfferingRows = {
  exclusiveContentCreate: post<Omit<Required<ExternalOfferingRecord>, '_id'>>(
    '/api/community/externaloffering/create',
    { changes: ['products'] },
  ),
  exclusiveContentEdit: post<Required<ExternalOfferingRecord>>('/api/community/externaloffering/update', {
    changes: ['products'],
  }),
  externalProductsCreate: post<Omit<ExternalProduct, '_id'>>('/api/community/externaloffering/create', {
    changes: ['products'],
  }),
  externalProductsEdit: post<ExternalProduct>('/api/community/externaloffering/update', { changes: ['products'] }),
  externalProductsFetch: read<Page & { community_id: string }, Data<ExternalOfferingRecord[]>>(
    '/api/community/externaloffering/fetch',
  ),
  externalProductsDelete: post<{ _id: string }>('/api/community/externaloffering/delete', { changes: ['products'] }),
};
