import { post } from '../row';

/** All member ids in this file are chat service ids. */
type Subscribers = { channelID: string; subcribersIDArray: string[] };
type Admins = { channelID: string; adminIDArray: string[] };
type Member = { channelID: string; selectedMember: string };

export const channelMemberRows = {
  addSubscribersToChannel: post<Subscribers, { channelID?: string }>('/api/createchannel/addsubscribers'),
  addAdminToChannel: post<Member>('/api/createchannel/addadmin'),
  addAdminToGroup: post<Member>('/api/creategroup/addadmin'),
  addAdminsToChannel: post<Admins>('/api/createchannel/addadmins'),
  addAdminsToGroup: post<Admins>('/api/creategroup/addadmins'),
  removeMemberFromChannel: post<Member>('/api/createchannel/removemember'),
  removeMemberFromGroup: post<Member>('/api/creategroup/removemember'),
  removeAdminFromChannel: post<Member>('/api/createchannel/removeadmin'),
  removeAdminFromGroup: post<Member>('/api/creategroup/removeadmin'),
  addSubscribersToGroup: post<Subscribers, { channelID?: string }>('/api/creategroup/addsubscribers'),
};
