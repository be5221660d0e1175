import { accountApi, asPromise, ownMessage, requireRecord } from '@/api';
import type { LockedMessageRecord } from '@/api/account/lockedMessages';
import { DeadEnd } from '@/components/DeadEnd';
import type { HeaderIcon } from '@/components/headers/ScreenHeader';
import { palette } from '@/config/palette';
import { useReceipt } from '@/features/selling/checkout';
import { stopAffiliate, useOwnerAction } from '@/features/selling/ownerActions';
import { OwnerActionButton } from '@/features/selling/OwnerButtons';
import { SalesPage } from '@/features/selling/SalesPage';
import { useOffering } from '@/features/selling/useOffering';
import type { ScreenProps } from '@/navigation/params';
import type { LinkedOffering } from '@/navigation/params/links';
import { navigate } from '@/navigation/rootNavigation';
import { os } from '@/platform/os';
import { sendEvent } from '@/state/analytics';

import { FeedCard } from '../content/FeedCard';
import { LockedView } from './LockedView';
import { MessagePanel } from './MessagePanel';
import { isUnlocked, openEvent } from './messageRules';
import { AdminPanel, OfferPanel } from './ownerPanels';
import { Panel } from './Panel';

type Params = LinkedOffering<'messageID'>;

const TITLE = 'Locked Message';

async function readMessage(params: Params, previous: LockedMessageRecord | undefined) {
  const messageID = params.messageID || previous?.id;
  await asPromise(accountApi.fetchUserBalance, {});
  const request = messageID
    ? asPromise(accountApi.fetchLockedMessage, { messageID })
    : asPromise(accountApi.fetchLockedMessageByRefCode, { refCode: params.refCode ?? '' });
  const message = requireRecord(await request, 'id');

  // An owner's refetches follow their own edits, and don't count as openings.
  const event = !previous?.isOwner && openEvent(message, !messageID);
  if (event)
    sendEvent(event, { refcode: message.locked_message_refcode, loggedIn: true, mode: 'mobile', platform: os });

  if (message.purchasedFlag || !message.isOwner) return message;
  return requireRecord(await asPromise(accountApi.fetchLockedMessageAsAdmin, { messageID: message.id }), 'id');
}

function addAnother() {
  sendEvent('Add another Locked Message', {});
  navigate('SendLockedMessage');
}

const iconsOf = ({ id, isOwner }: LockedMessageRecord): HeaderIcon[] => [
  { show: isOwner, name: 'add-circle-outline', label: 'New locked message', submit: addAnother },
  {
    show: isOwner,
    name: 'create-outline',
    label: 'Edit locked message',
    submit: () => navigate('EditLockedMessage', { messageID: id }),
  },
];

function MessagePage({ params }: { params: Params }) {
  const { query, update } = useOffering<LockedMessageRecord>(
    [params.messageID || params.refCode, 'lockedMessage'],
    (previous) =>
      readMessage(params, previous).catch((reason: unknown) =>
        Promise.reject({ message: ownMessage(reason, 'Unable to load locked message. Please try again later!') }),
      ),
  );
  const receipt = useReceipt(query.data?.purchasedFlag);
  const [isBusy, perform] = useOwnerAction(query.refetch);

  function renderBody(message: LockedMessageRecord) {
    if (!isUnlocked(message)) return <LockedView message={message} receipt={receipt} />;
    const { isOwner, affiliateData: programme } = message;
    return (
      <>
        <FeedCard item={message} />
        {isOwner && <AdminPanel message={message} />}
        {isOwner && <OfferPanel message={message} />}
        <MessagePanel message={message} />
        {isOwner && programme?.isActive && (
          <Panel icon="people-outline" title="MANAGE AFFILIATE">
            <OwnerActionButton
              perform={perform}
              action={{
                ...stopAffiliate('group', programme, (affiliateData) => update((old) => ({ ...old, affiliateData }))),
                done: 'Stopped affiliate for this lockedMessage!',
              }}
            />
          </Panel>
        )}
      </>
    );
  }

  return (
    <SalesPage
      title={TITLE}
      background={palette.grayVar3}
      query={query}
      icons={query.data && !isBusy ? iconsOf(query.data) : []}
      isBusy={isBusy}
    >
      {renderBody}
    </SalesPage>
  );
}

/** Keyed by the message, so that nothing carries over when a link opens another one on this screen. */
export default function SingleLockedMessage({ route: { params = {} } }: ScreenProps<'SingleLockedMessage'>) {
  const key = params.messageID || params.refCode;
  return key ? <MessagePage key={key} params={params} /> : <DeadEnd title={TITLE} text="There is nothing here." />;
}
