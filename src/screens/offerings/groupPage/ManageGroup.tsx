import { accountApi, asPromise } from '@/api';
import type { AutomationGroupRecord } from '@/api/account/automationGroups';
import { pageOf } from '@/features/selling/links';
import { type OwnerAction, resumeSelling, stopSelling } from '@/features/selling/ownerActions';
import { DashboardButton, OwnerActionButton } from '@/features/selling/OwnerButtons';
import { Section } from '@/features/selling/Section';
import { navigate } from '@/navigation/rootNavigation';

import { CompletedNotice } from '../Notice';

type Props = { record: AutomationGroupRecord; perform: (action: OwnerAction) => void };

export function ManageGroup({ record, perform }: Props) {
  const { _id: channelID, c_type, c_status, c_plan_array: plans, c_zove_completed_reason } = record;
  const goToDashboard = () =>
    navigate('ChannelDashboard', { channelID, channelType: 'ZoveAutomationGroup', automationType: c_type });
  const goToOfferDashboard = () =>
    navigate('OfferDashboard', {
      channelID,
      channelType: 'ZovePay',
      offeringPrice: plans?.[0]?.channelPrice,
      offeringPlans: plans,
      url: pageOf(record),
    });
  const stop = stopSelling('group', {
    request: () => asPromise(accountApi.stopSellingAutomationGroup, { channelID }),
    done: 'Stopped selling subscription for this group!',
  });
  const resume = resumeSelling('group', {
    request: () => asPromise(accountApi.startSellingAutomationGroup, { channelID }),
    done: 'Started selling subscription for this group!',
  });

  return (
    <Section icon="settings" title="Manage group">
      <DashboardButton icon="stats-chart" label="MEMBER DASHBOARD" onPress={goToDashboard} />
      <DashboardButton icon="gift" label="OFFER DASHBOARD" onPress={goToOfferDashboard} />
      {c_status === 'PublishedAndSelling' && <OwnerActionButton action={stop} perform={perform} />}
      {c_status === 'Completed' && <OwnerActionButton label="START SELLING" action={resume} perform={perform} />}
      {c_status === 'CompletedByZove' && <CompletedNotice noun="group" reason={c_zove_completed_reason} />}
    </Section>
  );
}
