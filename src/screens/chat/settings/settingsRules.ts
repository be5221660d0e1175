import type { ChannelRecord } from '@/api/account/channels';
import type { IconName } from '@/components/icons';
import { countText } from '@/features/chats/countText';
import type { OfferedKind } from '@/features/chats/kinds';
import { type Target, target } from '@/navigation/rootNavigation';
import type { ChatChannelData } from '@/platform/chat/client';

import { channelObjOf } from '../channelObj';
import type { Role } from '../role';

/** `data` is undefined for non-members of a paid chat. */
export type Facts = { kind: OfferedKind; role: Role; record: ChannelRecord; data?: ChatChannelData };

/** A screen to navigate to, or a message saying why there is none. */
export type Destination = Target | string;

export type SettingsEntry = { icon: IconName; label: string; value?: string | number; leadsTo?: Destination };

/** This row renders a switch instead of a value. */
export const NOTIFICATIONS: SettingsEntry = { icon: 'notifications-outline', label: 'Notifications' };

const isPaid = ({ data, record }: Facts) => !!data?.c_paid_flag || record.c_paid_flag;

/** The editor screen for the chat's pricing. Undefined for non-creators and for support groups. */
export function editorOf(facts: Facts): Destination | undefined {
  const { kind, role, data } = facts;
  if (!data || !role.isCreator || data.support_group) return undefined;
  const channelID = data.id;
  if (!isPaid(facts)) {
    const channelObj = { channelID, channelName: data.name, channelImage: data.image, channelData: data };
    return target(kind.screens.editName, { channelObj });
  }
  return data.c_plan_zove
    ? target(kind.screens.editPaid, { channelID })
    : `Please contact team Zove from need help section of the app to edit this ${kind.name}`;
}

export function dashboardsOf(facts: Facts): Omit<Required<SettingsEntry>, 'value'>[] {
  const { kind, role, record } = facts;
  if (!role.isCreator || !isPaid(facts)) return [];
  const chat = { channelID: record._id, channelType: kind.dashboardType };
  const offeringPlans = record.c_plan_array;
  const offers = { ...chat, offeringPrice: offeringPlans?.[0]?.channelPrice, offeringPlans };
  return [
    { icon: 'analytics', label: 'MEMBER DASHBOARD', leadsTo: target('ChannelDashboard', chat) },
    { icon: 'gift', label: 'OFFER DASHBOARD', leadsTo: target('OfferDashboard', offers) },
  ];
}

export const subtitleOf = ({ role, record, data }: Facts) =>
  role.isCreator || record.c_view_privacy !== 'Private' ? countText(data?.member_count) : '';

/** Content of the link box, if the viewer may see it. Copy and share use the record's link, not this text. */
export function linkOf({ role, record, data }: Facts) {
  const isPlainMember = role.isMember && !role.canModerate;
  if (data?.support_group || (isPlainMember && data?.c_view !== 'Public')) return undefined;
  const own = role.isMember ? data : undefined;
  return {
    text: (own?.c_url || record.c_url_prefix || '') + (own?.c_url_idf || record.c_url_identifier || ''),
    showsReward: isPlainMember && !!record.isAffiliateApplicableForSharing,
  };
}

type Entries = (SettingsEntry | false)[];

const accessOf = (facts: Facts): SettingsEntry => ({
  icon: facts.role.isMember ? 'cash-outline' : 'card-outline',
  label: 'Access',
  value: isPaid(facts) ? 'Paid' : 'Free',
});

const roleEntry = (value: string): SettingsEntry => ({ icon: 'construct-outline', label: 'Role', value });

function creatorEntries(facts: Facts, data: ChatChannelData, administrators: number | undefined): Entries {
  const { kind, role, record } = facts;
  const { screens } = kind;
  const isOffered = !data.support_group;
  const channelObj = channelObjOf(data, role);
  const viewFlag = data.c_view ?? 'Private';
  const sold = record.c_earnings?.totalSubscriptionsFromZove;
  return [
    isOffered && {
      icon: 'filter-outline',
      label: `${kind.title} type`,
      value: viewFlag,
      leadsTo: target(screens.editSettings, {
        channelID: data.id,
        source: 'Edit',
        viewFlag,
        viewFlagPrivacy: data.c_view_privacy ?? 'Public',
        urlText: data.urlText ?? null,
        urlIdentifier: data.urlIdentifier ?? null,
      }),
    },
    isOffered && { ...accessOf(facts), leadsTo: editorOf(facts) },
    roleEntry('Owner'),
    isOffered && NOTIFICATIONS,
    isOffered && {
      icon: 'people-outline',
      label: 'Subscribers',
      value: data.member_count || '-',
      leadsTo: target(screens.members, { channelObj }),
    },
    {
      icon: 'star-outline',
      label: 'Administrators',
      value: administrators ?? '-',
      leadsTo: target(screens.admins, { channelObj }),
    },
    isOffered && {
      icon: 'layers-outline',
      label: 'Category',
      value: data.c_array?.length ?? '-',
      leadsTo: target(screens.addCategory, { channelObj: data }),
    },
    !!sold && { icon: 'layers-outline', label: 'Total subscriptions sold', value: sold },
    !!record.affiliateData && {
      icon: 'layers-outline',
      label: 'Subscriptions sold through affiliate network',
      value: record.creatorAffiliateEarning?.affiliatePurchasedCount || '-',
    },
  ];
}

function othersEntries(facts: Facts): Entries {
  const { kind, role, record, data } = facts;
  return [
    role.isMember && NOTIFICATIONS,
    accessOf(facts),
    role.isMember &&
      !!data?.c_paid_flag && {
        icon: 'card-outline',
        label: 'Subscription',
        value: 'Active',
        leadsTo: target(kind.screens.subscription, { channelObj: channelObjOf(data, role) }),
      },
    role.isModerator && roleEntry('Admin'),
    { icon: 'desktop-outline', label: 'Description', value: data?.c_des || record.c_des || '-' },
  ];
}

/** The settings rows for the viewer's role. */
/** `administrators` is undefined until they have been counted. */
export function entriesOf(facts: Facts, administrators?: number) {
  const { role, data } = facts;
  const entries = role.isCreator && data ? creatorEntries(facts, data, administrators) : othersEntries(facts);
  return entries.filter((entry) => entry !== false);
}
