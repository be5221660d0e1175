// All that differs between the forms of channels and groups.
import { accountApi } from '@/api';
import { offeringTypes } from '@/config/app';
import { kinds } from '@/features/chats/kinds';

import type { DetailTexts } from './details';

/**
 * The common properties are spread first, so a key repeated below would win over them.
 * `nameEditor` groups what belongs to the form for free chats and those with a single monthly
 * price, including its own endpoints: `edit` there is a different call from `editPaid`.
 */
export const channelKind = {
  ...kinds.channel,
  cutKey: 'channels',
  offeringType: offeringTypes.ZOVE_CHANNEL_CHAT,
  create: accountApi.createChannel,
  editPaid: accountApi.editPaidChannel,
  noPriceWhenNew: ' Please set an access price',
  nameEditor: {
    edit: accountApi.editChannel,
    uploadLogo: accountApi.uploadChannelLogo,
    descriptionHint: 'Provide a description about channel.',
    showsPaidSwitch: false,
    periodLabel: 'Payment',
    periodHint: 'Monthly Amount a user has to pay to access this channel. Access price can be ₹5 to ₹5000',
    priceHint: 'Monthly Amount a user has to pay to access this channel.',
  },
} as const;

/**
 * Keeps the same keys as `channelKind`, so that code can read them from either. That is why
 * `periodHint` is written out as undefined: TypeScript refuses a property that one member of a
 * union lacks.
 */
export const groupKind = {
  ...kinds.group,
  cutKey: 'groups',
  offeringType: offeringTypes.ZOVE_GROUP_CHAT,
  create: accountApi.createGroup,
  editPaid: accountApi.editPaidGroup,
  noPriceWhenNew: ' Please select an access price',
  nameEditor: {
    edit: accountApi.editGroup,
    uploadLogo: accountApi.uploadGroupLogo,
    descriptionHint: 'You can provide an optional description for your group.',
    showsPaidSwitch: true,
    periodLabel: 'Payment Period',
    periodHint: undefined,
    priceHint: 'Monthly Amount a user has to pay to access this group. Access price can be ₹5 to ₹5000',
  },
} as const;

/**
 * Derived from the two objects, so a changed key or value shows up in the type by itself.
 */
export type ChatKind = typeof channelKind | typeof groupKind;

/**
 * `title` is used for labels and headings, `name` inside running sentences.
 */
export const chatTexts = ({ name, title }: ChatKind, verb: 'New' | 'Edit'): DetailTexts => ({
  header: `${verb} ${title}`,
  titlePlaceholder: `${title} name`,
  descriptionHint: `Provide a description about ${name}.`,
});

export const paidTexts = ({ name, title }: ChatKind) => ({
  label: `Launch paid ${title}`,
  note: `Launch paid ${name} where users will be able to join only after paying the subscription price!`,
});
