import { accountApi, asPromise, errorMessage, forSpaces, requireRecord } from '@/api';
import type { LockedMessageRequest } from '@/api/account/lockedMessages';
import { useRequest } from '@/components/query/useRequest';
import { useWhenFocused } from '@/components/useWhenFocused';
import { RecipientRow } from '@/features/chats/RecipientRow';
import { ProfileView } from '@/features/publishing/ProfileView';
import { useFeedChoice } from '@/features/publishing/useFeedChoice';
import type { ScreenProps } from '@/navigation/params';
import { goBack, replace } from '@/navigation/rootNavigation';
import { addOwnPost } from '@/state/community/localChanges';
import { showSnackbar } from '@/state/snackbar';

import { MessageEditor } from './MessageEditor';
import { emptyForm, SEND_FAILED } from './messageForm';

type Created = { id: string; refcode: string };

/** What follows a successful send. */
type Outcome = { leave: () => void; message?: string };

const openPage = ({ id }: Created) => replace('SingleLockedMessage', { messageID: id });

/** Any member can read a feed card, so it never carries the locked text. */
const cardOf = (teaser: string, { id, refcode }: Created) => ({
  activity_type: 'LOCKED_MESSAGE' as const,
  attachment_type: 'LOCKED_MESSAGE' as const,
  caption: teaser,
  hashtags: [],
  media: [{ text: '', url: refcode, media_type: '', thumbnail_url: id }] satisfies [unknown],
});

export default function SendLockedMessage({ route: { params = {} } }: ScreenProps<'SendLockedMessage'>) {
  const { to, channelID, channelType } = params;
  const isChat = !!(to || channelID);
  const chat = channelID && channelType && { channelID, channelType };
  const community_id = isChat ? undefined : params.commID;
  const feeds = useFeedChoice();
  const [isSending, run] = useRequest(showSnackbar);
  const [isLeaving, whenFocused] = useWhenFocused();

  async function postCard(community_id: string, teaser: string, created: Created): Promise<Outcome> {
    const space_id = feeds.spaceId ?? feeds.feeds[0]?.space_id;
    const body = { space_id, spaces: feeds.ids, community_id, activity: cardOf(teaser, created) };
    return forSpaces(
      feeds.hasSpaces,
      'createLockedMessage',
    )(body)
      .then(({ data }) => {
        const post = requireRecord(data, 'activity_id');
        if (feeds.isOnShow()) addOwnPost(post);
        return { leave: goBack, message: feeds.addedText('Locked message') };
      })
      .catch((reason: unknown) => ({
        // The message exists by now: sending the form again would create a second one.
        leave: () => openPage(created),
        message: errorMessage(reason, 'Something went Wrong'),
      }));
  }

  async function send(request: LockedMessageRequest): Promise<Outcome> {
    if (chat) {
      if (!(await asPromise(accountApi.sendLockedMessage, { ...chat, ...request }))) throw new Error('Empty response');
      return { leave: goBack, message: 'Locked message sent!' };
    }
    const created = requireRecord(await asPromise(accountApi.sendLockedMessageDirect, request), 'id');
    if (community_id) return postCard(community_id, request.visibleMessageText, created);
    return { leave: () => openPage(created) };
  }

  function submit(request: LockedMessageRequest) {
    if (community_id && feeds.problem) return showSnackbar(feeds.problem);
    void run(
      () => send(request),
      ({ leave, message }) => {
        whenFocused(leave);
        return message;
      },
      SEND_FAILED,
    );
  }

  return (
    <MessageEditor
      mode="SendLockedMessage"
      initial={emptyForm}
      problem={isChat && !chat ? 'Not allowed' : undefined}
      isSaving={isSending || isLeaving}
      onSubmit={submit}
      author={!!community_id && <ProfileView feeds={feeds} />}
      recipient={isChat && <RecipientRow {...params} unnamed="Someone" />}
    />
  );
}
