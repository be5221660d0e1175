import { accountApi, asPromise } from '@/api';
import type { AutomationGroupRecord } from '@/api/account/automationGroups';
import { DeadEnd } from '@/components/DeadEnd';
import type { HeaderIcon } from '@/components/headers/ScreenHeader';
import { AffiliateShare } from '@/features/selling/AffiliateShare';
import { checkoutAddress, planAddress, useReceipt } from '@/features/selling/checkout';
import { FaqList } from '@/features/selling/FaqList';
import { shareOfferingLink, withOnlyLink } from '@/features/selling/links';
import { stopAffiliate, useOwnerAction } from '@/features/selling/ownerActions';
import { DashboardButton, ManageAffiliate } from '@/features/selling/OwnerButtons';
import { SalesPage } from '@/features/selling/SalesPage';
import { Section } from '@/features/selling/Section';
import { isOnSale } from '@/features/selling/status';
import { useOffering, usePackageRedirect } from '@/features/selling/useOffering';
import type { ScreenProps } from '@/navigation/params';
import type { LinkedOffering } from '@/navigation/params/links';
import { navigate, push } from '@/navigation/rootNavigation';
import { openUrl } from '@/state/links/salesPage';

import { faqsOf } from './faqs';
import { GroupDetails } from './GroupDetails';
import { type Group, groupOf, headerActions, shareWords } from './groupRules';
import { JoiningDetails } from './JoiningDetails';
import { ManageGroup } from './ManageGroup';
import { BoughtPlans, OwnerPlans, PlansForSale, useGroupCoupon } from './Plans';

type Params = LinkedOffering<'channelID'>;

async function readGroup({ channelID, refCode = '', ref }: Params, previous: Group | undefined) {
  const reply = await asPromise(
    channelID ? accountApi.fetchSingleAutomatedGroupDetail : accountApi.fetchSingleAutomatedGroupDetailFromRefCode,
    { channelID: channelID || refCode, shared_by_ref_code: ref || undefined },
  );
  if (!reply.channelData) throw reply;
  return groupOf(reply.channelData, reply.subscriptionData, previous);
}

const openEditor = ({ record }: Group) => record._id && push('EditWhatsAppGroup', { channelData: record });

function iconsOf(group: Group, edit: () => void): HeaderIcon[] {
  const { record } = group;
  const actions = headerActions(group);
  const share = () => void shareOfferingLink(withOnlyLink(record, record.urlToShare), shareWords(record));
  const mail = () => navigate('SendEmail', { type: record.c_type, channelID: record._id });
  return [
    { show: actions.includes('share'), name: 'share-social-outline', label: 'Share group', submit: share },
    { show: actions.includes('mail'), name: 'mail-outline', label: 'E-mail subscribers', submit: mail },
    { show: actions.includes('edit'), name: 'create-outline', label: 'Edit group', submit: edit },
  ];
}

const Leaderboard = ({ record: { _id, l_u_p = '' } }: { record: AutomationGroupRecord }) => (
  <Section icon="trophy" title="Affiliate Leaderboard">
    <DashboardButton
      icon="podium"
      label="Affiliate Leaderboard"
      onPress={() =>
        navigate('CustomWebView', { auth: true, sells: false, uri: `https://${l_u_p}/leaderboard/${_id}` })
      }
    />
  </Section>
);

function SingleDetailsPage({ params }: { params: Params }) {
  const { query, update, withLatest } = useOffering<Group>(
    [params.channelID || params.refCode, 'groupPage'],
    (previous) => readGroup(params, previous),
  );
  const isLeaving = usePackageRedirect(params, query.data?.role === 'visitor');
  const shown = isLeaving ? undefined : query.data;
  const entry = useGroupCoupon(shown?.record._id);
  const receipt = useReceipt(shown && `${shown.role} ${shown.subscription?.end_at}`);
  const [isBusy, perform] = useOwnerAction(query.refetch);

  function renderBody(group: Group) {
    const { record, role, subscription } = group;
    const programme = record.affiliateData?.isActive ? record.affiliateData : undefined;
    const manages = role === 'owner' && record.c_published_flag;
    const code = entry.coupon?.code;
    const faqs = faqsOf(group);
    return (
      <>
        <GroupDetails group={group} />
        {role === 'owner' && <OwnerPlans plans={record.c_plan_array} />}
        {role === 'buyer' && <JoiningDetails group={group} />}
        {role === 'buyer' && <BoughtPlans plans={record.c_plan_array} />}
        {role === 'visitor' && isOnSale(record) && (
          <PlansForSale
            title="Subscription Plans"
            action="BUY NOW"
            plans={record.c_plan_array}
            entry={entry}
            onChoose={(planID) => openUrl(checkoutAddress(record, { planID, code }), receipt)}
          />
        )}
        {record.s_a_l && <Leaderboard record={record} />}
        {role === 'buyer' && isOnSale(record) && !!subscription?.end_at && (
          <PlansForSale
            title="Extend your subscription"
            action="EXTEND"
            plans={record.c_plan_array_original}
            entry={entry}
            onChoose={(planID) => openUrl(planAddress(record, planID, code), receipt)}
          />
        )}
        {manages && <ManageGroup record={record} perform={perform} />}
        {manages && programme && (
          <ManageAffiliate
            perform={perform}
            action={stopAffiliate('group', programme, (affiliateData) =>
              update((old) => ({ ...old, record: { ...old.record, affiliateData } })),
            )}
          />
        )}
        {role !== 'owner' && programme && (
          <Section>
            <AffiliateShare record={withOnlyLink(record, record.urlToShare)} words={shareWords(record)} />
          </Section>
        )}
        {(faqs.length > 0 || role === 'owner') && (
          <Section icon="help-circle" title="FAQs">
            <FaqList faqs={faqs} isNumbered />
          </Section>
        )}
      </>
    );
  }

  return (
    <SalesPage
      query={{ ...query, data: shown }}
      icons={shown ? iconsOf(shown, () => void withLatest(openEditor)) : []}
      isBusy={isBusy}
    >
      {renderBody}
    </SalesPage>
  );
}

/** Keyed by the group, so that nothing carries over when a link opens another one on this screen. */
export default function AutomationGroupSingleDetailedPage({
  route: { params = {} },
}: ScreenProps<'AutomationGroupSingleDetailedPage'>) {
  const key = params.channelID || params.refCode;
  return key ? <SingleDetailsPage key={key} params={params} /> : <DeadEnd text="There is nothing here." />;
}
