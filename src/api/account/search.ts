import { post } from '../row';

export const searchRows = {
  globalSearch: post('/api/globalsearch'),
  globalSearchLockedMessageCreated: post('/api/globalsearch/createdLockedMessage'),
  globalSearchLockedMessagePurchased: post('/api/globalsearch/purchasedLockedMessage'),
};
