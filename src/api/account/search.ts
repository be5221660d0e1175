import { read } from '../row';

export const searchRows = {
  globalSearch: read('/api/globalsearch'),
  globalSearchLockedMessageCreated: read('/api/globalsearch/createdLockedMessage'),
  globalSearchLockedMessagePurchased: read('/api/globalsearch/purchasedLockedMessage'),
};
