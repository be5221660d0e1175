import { accountApi, asPromise } from '@/api';
import type { WebinarRecord } from '@/api/account/webinars';
import { type OwnerAction, resumeSelling, stopSelling } from '@/features/selling/ownerActions';
import { DashboardButton, OwnerActionButton } from '@/features/selling/OwnerButtons';
import { Section } from '@/features/selling/Section';
import { isOnSale } from '@/features/selling/status';
import { navigate } from '@/navigation/rootNavigation';

import { CompletedNotice } from '../Notice';
import { idOf } from './webinarRules';

type Props = { record: WebinarRecord; isGated: boolean; perform: (action: OwnerAction) => void };

export function ManageWebinar({ record, isGated, perform }: Props) {
  const isEnded = record.c_status === 'CompletedByZove';
  if (isGated && !record.c_published_flag && !isEnded) return null;
  const webinarID = idOf(record);
  const dashboard = { channelID: webinarID, channelType: 'ZoveWebinar' } as const;
  const selling = isOnSale(record)
    ? stopSelling('webinar', {
        request: () => asPromise(accountApi.stopSellingWebinar, { webinarID }),
        done: 'Stopped selling for this webinar!',
      })
    : resumeSelling('webinar', {
        request: () => asPromise(accountApi.resumeSellingWebinar, { webinarID }),
        done: 'Started selling for this webinar!',
      });

  return (
    <Section icon="help-circle" title="Manage Webinar">
      {!isGated && (
        <>
          <DashboardButton
            icon="gift"
            label="OFFER DASHBOARD"
            onPress={() => navigate('OfferDashboard', { ...dashboard, offeringPrice: record.fees })}
          />
          <DashboardButton
            icon="stats-chart"
            label="MEMBER DASHBOARD"
            onPress={() => navigate('WebinarDashboard', dashboard)}
          />
        </>
      )}
      {record.c_published_flag && <OwnerActionButton action={selling} perform={perform} />}
      {isEnded && <CompletedNotice noun="webinar" />}
    </Section>
  );
}
