import { View } from 'react-native';

import { accountApi, asPromise, errorMessage, forSpaces, requireRecord } from '@/api';
import type { Activity } from '@/api/records';
import { readSession, type Session } from '@/api/session';
import { sessions } from '@/api/transfers';
import { firstProblem, problemAt } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import { RecipientRow } from '@/features/chats/RecipientRow';
import { ProfileView } from '@/features/publishing/ProfileView';
import { useFeedChoice, useFeeds } from '@/features/publishing/useFeedChoice';
import type { ScreenProps } from '@/navigation/params';
import { type Target, target } from '@/navigation/rootNavigation';
import { addOwnPost, postOf } from '@/state/community/localChanges';

import { MessageEditor } from './MessageEditor';
import { checkForm, emptyForm, type MessageForm, requestOf, SEND_FAILED } from './messageForm';

type Values = MessageForm & { spaces?: string[] };

type Created = { id: string; refcode: string };

/** The message's page follows, or else the form only closes. */
type Outcome = ({ message: string; next?: Target } | { ifLeft: string; next: Target }) & { post?: Activity };

const SENT = 'Locked message sent!';

const pageOf = ({ id }: Created) => target('SingleLockedMessage', { messageID: id });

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
  const feeds = useFeeds();

  async function postCard(
    community_id: string,
    { teaser, spaces }: Values,
    created: Created,
    session: Session,
  ): Promise<Outcome> {
    const space_id = feeds.spaceId ?? feeds.all[0]?.space_id;
    const body = { space_id, spaces: feeds.idsOf(spaces), community_id, activity: cardOf(teaser, created) };
    sessions.set(body, session);
    return postOf(forSpaces(feeds.hasSpaces, 'createLockedMessage')(body))
      .then((post) => ({
        message: feeds.addedText('Locked message', spaces),
        post: feeds.isOnShow(spaces) ? post : undefined,
      }))
      .catch((reason: unknown) => ({
        // The message exists by now: sending the form again would create a second one.
        message: errorMessage(reason, 'Something went Wrong'),
        next: pageOf(created),
      }));
  }

  async function send(values: Values): Promise<Outcome> {
    const request = requestOf(values);
    if (chat) {
      requireRecord(await asPromise(accountApi.sendLockedMessage, { ...chat, ...request }));
      return { message: SENT };
    }
    const session = await readSession();
    const created = requireRecord(await asPromise(accountApi.sendLockedMessageDirect, request), 'id');
    if (community_id) return postCard(community_id, values, created, session);
    return { ifLeft: SENT, next: pageOf(created) };
  }

  const form = useForm({
    subject: 'Locked message',
    id: undefined,
    about: channelID,
    load: (): Values => ({ ...emptyForm, spaces: feeds.usual }),
    check: (values) =>
      firstProblem<Values>([isChat && !chat && 'teaser', 'Not allowed']) ??
      checkForm('SendLockedMessage', values) ??
      problemAt('spaces', community_id && feeds.problemOf(values.spaces)),
    send,
    done({ post, ...outcome }) {
      if (post) addOwnPost(post);
      return outcome;
    },
    otherwise: SEND_FAILED,
  });
  const feedChoice = useFeedChoice(form.pick('spaces'));

  return (
    <MessageEditor
      mode="SendLockedMessage"
      form={form}
      author={
        !!community_id && (
          <View ref={form.at('spaces')}>
            <ProfileView feeds={feedChoice} />
          </View>
        )
      }
      recipient={isChat && <RecipientRow {...params} unnamed="Someone" />}
    />
  );
}
