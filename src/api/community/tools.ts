import { type Empty, read } from '../row';

export const toolRows = {
  getDevaDaveUserSecret: read<Empty, { secret: string }>('/api/deva_dave/initialize_user'),
};
