import type { NoContentProps } from '@/components/query/NoContent';

import { NO_WEBINARS, noProducts } from '../emptyTexts';
import type { Kind } from '../kinds';

export type Section = {
  kind: Kind;
  /** Defaults to the community's name for the kind. */
  name?: string;
  empty: NoContentProps;
  /** Its search offers the package filter. */
  hasFilter?: boolean;
  /** Its chip shows even without items. */
  isFixed?: boolean;
  limit?: number;
};

const none = (title: string, what: string) => noProducts(title, `You have not ${what} in your community`);

export const SECTIONS: [Section, ...Section[]] = [
  { kind: 'packages', empty: none('No Packages', 'created any packages'), isFixed: true },
  { kind: 'courses', name: 'Courses', empty: none('No Courses', 'created any courses'), hasFilter: true, limit: 10 },
  { kind: 'events', empty: NO_WEBINARS, hasFilter: true, isFixed: true },
  {
    kind: 'chats',
    name: 'Groups and Channels',
    empty: none('No Groups or Channels', 'created any groups or channels'),
    hasFilter: true,
  },
  {
    kind: 'automation',
    name: 'WhatsApp and Telegram',
    empty: noProducts(
      'No Whatsapp or Telegram G&C ',
      'You have not merged your Whatsapp or Telegram groups and channels to your community',
    ),
    hasFilter: true,
  },
  { kind: 'spaces', name: 'Feeds', empty: none('No Feed Spaces', 'created any feed spaces'), hasFilter: true },
  { kind: 'services', name: '1 on 1', empty: none('No 1 on 1', 'created any slots for 1 on 1') },
  { kind: 'locked', name: 'Locked Messages', empty: none('No Locked Messages', 'created any Locked messages') },
  { kind: 'free', name: 'Free Products', empty: none('No Free Products', 'created any Free Products') },
  { kind: 'external', name: 'More Products', empty: none('No External Products', 'added any external products') },
];
