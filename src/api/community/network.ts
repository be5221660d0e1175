import type { ChannelRecord } from '../account/channels';
import type { PersonName } from '../records';
import { type Data, get, type Page, read } from '../row';

export type InterestGroup = {
  _id: string;
  /** The id and type of its channel on the chat service. */
  id: string;
  type: string;
  name: string;
  pic?: string;
  member_count: number;
  interests: string[];
};

type PeopleRequest = {
  /** Include the newest members. */
  landedReq: boolean;
  /** Include the members to discover. */
  discPeopleReq: boolean;
  /** Include members who match the interests and locations. */
  appliedInt: boolean;
  landedObj?: Page;
  appliedObj: Page & { interests: string[]; locations: string[] };
};

export type NetworkPerson = {
  _id: string;
  user_id: string;
  profile_obj: Partial<PersonName> & { company?: string; address?: { location?: string } };
};

/** Each list is present only if requested. */
type People = {
  landedPeople?: NetworkPerson[];
  discPeople?: NetworkPerson[];
  discIntPeople?: NetworkPerson[];
  communityInterests?: { key: string; value: string }[];
};

export const networkRows = {
  getNetworkDetails: get<
    void,
    Data<{ joinedGroups: InterestGroup[]; unJoinedGroups: InterestGroup[]; unJoinedInterests: string[] }>
  >('/api/community/offerings/interest_base_groups'),
  /** "." finds everything. */
  searchGroupsChannels: read<{ queryText: string; created_by: string }, Data<Pick<ChannelRecord, 'c_n'>[]>>(
    '/api/community/networking/search',
  ),
  getNetworkingPeople: read<PeopleRequest, Data<People>>('/api/community/networking/people'),
  getWorkDetails: read('/api/community/networking/work'),
};
