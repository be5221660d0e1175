import { affiliates, affiliatesByHand } from './affiliates';
import { automation } from './automation';
import { channels } from './channels';
import { courses, coursesByHand } from './courses';
import { lockedMessages } from './lockedMessages';
import { logins, loginsByHand } from './logins';
import { offerings } from './offerings';
import { payments } from './payments';
import { services } from './services';
import { settings } from './settings';
import { signIn } from './signIn';
import { uploads } from './uploads';

export const accountRows = {
  ...signIn,
  ...offerings,
  ...uploads,
  ...settings,
  ...automation,
  ...channels,
  ...lockedMessages,
  ...payments,
  ...courses,
  ...affiliates,
  ...services,
  ...logins,
};

export const accountRowsByHand = { ...coursesByHand, ...affiliatesByHand, ...loginsByHand };
