import { useState } from 'react';

import { accountApi, asPromise, ownMessage, requireRecord } from '@/api';
import type { OfferCheckResult } from '@/api/account/coupons';
import type { WebinarRecord } from '@/api/account/webinars';
import { DeadEnd } from '@/components/DeadEnd';
import type { HeaderIcon } from '@/components/headers/ScreenHeader';
import { AffiliateShare } from '@/features/selling/AffiliateShare';
import { checkoutAddress, useReceipt } from '@/features/selling/checkout';
import { CouponCodeBlock } from '@/features/selling/CouponCodeBlock';
import { completeFaqs, FaqList } from '@/features/selling/FaqList';
import { shareOfferingLink, withOnlyLink } from '@/features/selling/links';
import { MembershipBar } from '@/features/selling/MembershipBar';
import { stopAffiliate, useOwnerAction } from '@/features/selling/ownerActions';
import { ManageAffiliate } from '@/features/selling/OwnerButtons';
import { SalesPage } from '@/features/selling/SalesPage';
import { Section } from '@/features/selling/Section';
import { isOnSale, statusBadge } from '@/features/selling/status';
import { Status } from '@/features/selling/StatusBadge';
import { useOffering, usePackageRedirect } from '@/features/selling/useOffering';
import type { ScreenProps } from '@/navigation/params';
import type { LinkedOffering } from '@/navigation/params/links';
import { push } from '@/navigation/rootNavigation';
import { os } from '@/platform/os';
import { sendEvent } from '@/state/analytics';
import { openMasterSubscriptionURL, openUrl } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

import { ManageWebinar } from './ManageWebinar';
import { PurchaseFooter, StartLine } from './PurchaseFooter';
import { Recordings } from './Recordings';
import { About, Headline, JoiningLink } from './WebinarDetails';
import { idOf, openEvent, shareWords, viewerOf, type Webinar, webinarOf } from './webinarRules';

type Params = LinkedOffering<'id'>;

async function readWebinar({ id, refCode = '' }: Params, previous: Webinar | undefined) {
  const request = id
    ? asPromise(accountApi.getWebinarFromId, { webinarID: id })
    : asPromise(accountApi.getWebinarFromRefcode, { refCode });
  const reply = await request
    .then((body) => requireRecord(body, 'webinarData'))
    .catch((reason: unknown) => Promise.reject({ message: ownMessage(reason, 'Unable to get webinar details!') }));
  const source = id ? { webinarID: id } : { refCode };
  sendEvent(openEvent(reply.webinarData), { ...source, loggedIn: true, mode: 'mobile', platform: os });
  return webinarOf(reply.webinarData, reply.creatorProfile, previous);
}

const openEditor = ({ record }: Webinar) => push('EditWhatsAppGroup', { channelData: record, type: 'webinar' });

function iconsOf(record: WebinarRecord, edit: () => void): HeaderIcon[] {
  if (record.c_status === 'Rejected') return [];
  const share = () => void shareOfferingLink(withOnlyLink(record, record.urlToShare), shareWords(record));
  return [
    { show: true, name: 'share-social-outline', label: 'Share webinar', submit: share },
    { show: record.isOwner, name: 'create-outline', label: 'Edit webinar', submit: edit },
  ];
}

function WebinarPreview({ params }: { params: Params }) {
  const community = useAppSelector((state) => state.communityMetadata);
  const { query, update, withLatest } = useOffering<Webinar>([params.id || params.refCode, 'webinarPage'], (previous) =>
    readWebinar(params, previous),
  );
  const { role, access, isGated = false } = query.data ? viewerOf(query.data.record, community) : {};
  const sellsTicket = access === 'buy' && !!query.data && isOnSale(query.data.record);
  const isLeaving = usePackageRedirect(params, sellsTicket && !isGated);
  const shown = isLeaving ? undefined : query.data;
  const [coupon, setCoupon] = useState<OfferCheckResult>();
  const receipt = useReceipt(role);
  const [isBusy, perform] = useOwnerAction(query.refetch);

  function renderBody(webinar: Webinar) {
    const { record } = webinar;
    const programme = !isGated && record.affiliateData?.isActive ? record.affiliateData : undefined;
    const faqs = completeFaqs(record.faqs);
    const check = async (code: string) =>
      (await asPromise(accountApi.verifyWebinaroffer, { channelID: idOf(record), offer: code })).data;
    return (
      <>
        <Headline webinar={webinar} />
        <Status badge={statusBadge(record, 'webinarPage')} />
        {role === 'buyer' && <JoiningLink link={record.automation_data?.uniqueLink} />}
        {(access === 'open' || access === 'included') && <Recordings webinar={webinar} refCode={params.refCode} />}
        <About record={record} />
        {role === 'owner' && <ManageWebinar record={record} isGated={isGated} perform={perform} />}
        {role === 'owner' && programme && (
          <ManageAffiliate
            perform={perform}
            action={stopAffiliate('webinar', programme, (affiliateData) =>
              update((old) => ({ ...old, record: { ...old.record, affiliateData } })),
            )}
          />
        )}
        {sellsTicket && (
          <Section>
            <CouponCodeBlock coupon={coupon} onChange={setCoupon} check={check} />
          </Section>
        )}
        {faqs.length > 0 && (
          <Section icon="help-circle" title="FAQs">
            <FaqList faqs={faqs} />
          </Section>
        )}
        {role !== 'owner' && programme && (
          <Section>
            <AffiliateShare record={withOnlyLink(record, record.urlToShare)} words={shareWords(record)} />
          </Section>
        )}
      </>
    );
  }

  function footerOf(record: WebinarRecord) {
    if (!access || access === 'open') return null;
    if (access === 'buy' || access === 'included') {
      const buy = () => openUrl(checkoutAddress(record, { code: coupon?.code }), receipt);
      return <PurchaseFooter record={record} coupon={coupon} isFree={access === 'included'} onPress={buy} />;
    }
    return (
      <MembershipBar onPress={access === 'subscribe' ? () => void openMasterSubscriptionURL() : undefined}>
        <StartLine record={record} />
      </MembershipBar>
    );
  }

  return (
    <SalesPage
      query={{ ...query, data: shown }}
      icons={shown ? iconsOf(shown.record, () => void withLatest(openEditor)) : []}
      isBusy={isBusy}
      footer={shown && isOnSale(shown.record) && footerOf(shown.record)}
    >
      {renderBody}
    </SalesPage>
  );
}

/** Keyed by the webinar, so that nothing carries over when a link opens another one on this screen. */
export default function WebinarSingleDetailedPage({
  route: { params = {} },
}: ScreenProps<'WebinarSingleDetailedPage'>) {
  const key = params.id || params.refCode;
  return key ? <WebinarPreview key={key} params={params} /> : <DeadEnd text="There is nothing here." />;
}
