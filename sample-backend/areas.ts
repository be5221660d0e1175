import { accountArea } from './account/area';
import type { Area } from './area';
import { catalogArea } from './catalog/area';
import { chatArea } from './chat/area';
import { communityArea } from './community/area';
import { creatorArea } from './creator/area';
import { learningArea } from './learning/area';
import { networkArea } from './network/area';
import { offeringsArea } from './offerings/area';
import { pluginsArea } from './plugins/area';
import { postsArea } from './posts/area';
import { servicesArea } from './services/area';

// A tuple: in a plain array, an area whose type extends another's would lose its named states.
export const areas = [
  accountArea,
  communityArea,
  chatArea,
  postsArea,
  networkArea,
  pluginsArea,
  offeringsArea,
  catalogArea,
  learningArea,
  servicesArea,
  creatorArea,
] satisfies [Area, ...Area[]];
