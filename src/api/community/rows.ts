import { withSpaces } from '../row';
import { bannerPairs, banners, bannersByHand } from './banners';
import { feedPagePairs, feedPages, feedPagesByHand } from './feedPages';
import { memberPairs, members } from './members';
import { packages, packagesByHand, packagesCallbacks } from './packages';
import { pluginPairs, plugins } from './plugins';
import { postPairs, posts, postsByHand } from './posts';
import { rolePairs, roles } from './roles';
import { spaces, spacesByHand } from './spaces';

export const communityRows = {
  ...feedPages,
  ...posts,
  ...members,
  ...roles,
  ...plugins,
  ...banners,
  ...spaces,
  ...packages,
  ...withSpaces({
    ...feedPagePairs,
    ...postPairs,
    ...memberPairs,
    ...rolePairs,
    ...pluginPairs,
    ...bannerPairs,
  }),
};

export const communityCallbackRows = packagesCallbacks;

export const communityRowsByHand = {
  ...feedPagesByHand,
  ...postsByHand,
  ...bannersByHand,
  ...spacesByHand,
  ...packagesByHand,
};
