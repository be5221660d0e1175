import { useQuery } from '@tanstack/react-query';

import { useClock } from '@/lib/clock';
import { goBack, navigate, replace } from '@/navigation/rootNavigation';
import type { ChatChannel } from '@/platform/chat/client';
import { connectedClient } from '@/state/chat/chatConnection';

import { useOtherMember } from '../otherMember';
import type { InListSearch } from '../search/useInListSearch';
import { ChatBar } from './ChatBar';
import { presenceText } from './headerRules';

type Props = {
  channel?: ChatChannel;
  /** The other member's id, used until the chat has loaded. */
  userID?: string;
  title?: string;
  image?: string;
  isInterestBased?: boolean;
  search?: InListSearch;
};

export function HeaderConversationMessageDirectChat(props: Props) {
  const { channel, title, image, isInterestBased, search } = props;
  const other = useOtherMember(channel);
  const userID = other?.id ?? props.userID;
  const cid = channel?.cid ?? '';
  const { data: bans } = useQuery({
    queryKey: ['chatBans', cid],
    enabled: !!cid,
    queryFn: async () => (await (await connectedClient()).queryBannedUsers({ channel_cid: cid })).bans,
  });
  const isBlocked = bans?.some(({ user }) => user.id === userID);
  const subtitle = useClock((now) => presenceText(other, isBlocked, now));

  // Without an id, the profile screen would show the viewer's own profile.
  const openProfile = userID ? () => navigate('Profile', { userID }) : undefined;
  return (
    <ChatBar
      title={title}
      subtitle={subtitle}
      image={image}
      verified={other?.verified}
      isLight={isInterestBased}
      search={channel && search}
      leadsTo="Profile"
      onBack={goBack}
      onPicture={openProfile}
      onTitle={userID && isInterestBased ? () => replace('PeopleProfile', { userID }) : openProfile}
    />
  );
}
