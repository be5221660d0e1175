import { accountArea } from './account/area';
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
];
