import { type Empty, post } from '../row';

export const toolRows = {
  getDevaDaveUserSecret: post<Empty, { secret: string }>('api/deva_dave/initialize_user'),
};
