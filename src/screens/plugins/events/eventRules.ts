import type { CommunityEventRecord } from '@/api/community/events';
import { getCurrencyPrefix, numberLocalisation } from '@/lib/format/numbers';
import type { MemberState } from '@/state/community/rights';

type Event = Partial<CommunityEventRecord>;

export const mayManageEvents = ({ communityMetadata, community }: MemberState) =>
  !!communityMetadata.isOwner || !!community.follower_roles?.can_create_events;

export const isRegistered = ({ purchased_data }: Event) => !!purchased_data?.[0]?._id;

export function buttonOf(event: Event, { isOwner, hasStarted }: { isOwner: boolean; hasStarted: boolean }) {
  if (isOwner || hasStarted) return undefined;
  if (event.state?.is_request_basis) return 'Request to join';
  return isRegistered(event) ? undefined : 'Register';
}

/** Where the button leads, or why the member may not go there. `host` has a scheme of its own in development. */
export function destinationOf({ state, c_url_identifier }: Event, isPremium: boolean, host: string) {
  if (state?.is_request_basis) {
    return state.only_for_premium_members && !isPremium
      ? { refusal: 'Only premium members are allowed to make joining request' }
      : { url: state.forum_link };
  }
  if (!host || !c_url_identifier) return {};
  return { url: `${host.includes('://') ? host : `https://${host}`}/wdp/${c_url_identifier}` };
}

export const priceText = ({ price }: Event) =>
  Number(price) ? `Price: ${getCurrencyPrefix()} ${numberLocalisation(price)}` : undefined;
