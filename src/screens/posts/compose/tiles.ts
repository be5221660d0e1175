import type { IconName } from '@/components/icons';
import { navigate } from '@/navigation/rootNavigation';

export type Tile = { label: string; right: `can_${string}`; icon: IconName; open: (commID?: string) => void };

/** What a member can create, and the permission that each requires. */
export const tiles: Tile[] = [
  { label: 'Post', right: 'can_create_post', icon: 'create-outline', open: () => navigate('SharePost') },
  {
    label: 'Question',
    right: 'can_create_question',
    icon: 'chatbubbles-outline',
    open: () => navigate('CommunityInteraction'),
  },
  { label: 'Poll', right: 'can_create_poll', icon: 'stats-chart-outline', open: () => navigate('CommunityPoll') },
  { label: 'Quiz', right: 'can_create_qna', icon: 'bulb-outline', open: () => navigate('CommunityQuestion') },
  {
    label: 'Locked message',
    right: 'can_create_locked_message',
    icon: 'lock-closed-outline',
    open: (commID) => navigate('SendLockedMessage', { commID }),
  },
];
