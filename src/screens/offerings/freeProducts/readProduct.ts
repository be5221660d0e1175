import { errorMessage, freeProductApi, requireRecord } from '@/api';
import { WENT_WRONG } from '@/state/community/requests';

export const readProduct = (ref_code: string) =>
  freeProductApi
    .getFreeProductByRefCode({ ref_code })
    .then((reply) => ({ ...reply, product: requireRecord(reply.product, 'id') }))
    .catch((reason: unknown) => Promise.reject({ message: errorMessage(reason, WENT_WRONG) }));
