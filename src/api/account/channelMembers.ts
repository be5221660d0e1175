import { post } from '../row';

/** All member ids in this file are chat service ids. */
type Subscribers = { channelID: string; subcribersIDArray: string[] };
type Admins = { channelID: string; adminIDArray: string[] };
type Member = { channelID: string; selectedMember: string };

export const channelMemberRows = {
  addSubscribersToChannel: post<Subscribers, { channelID?: string }>('/api/createchannel/addsubscribers', {
    changes: ['chats', 'network'],
  }),
  addAdminToChannel: post<Member>('/api/createchannel/addadmin', { changes: ['chats'] }),
  addAdminToGroup: post<Member>('/api/creategroup/addadmin', { changes: ['chats'] }),
  addAdminsToChannel: post<Admins>('/api/createchannel/addadmins', { changes: ['chats'] }),
  addAdminsToGroup: post<Admins>('/api/creategroup/addadmins', { changes: ['chats'] }),
  removeMemberFromChannel: post<Member>('/api/createchannel/removemember', { changes: ['chats', 'network'] }),
  removeMemberFromGroup: post<Member>('/api/creategroup/removemember', { changes: ['chats', 'network'] }),
  removeAdminFromChannel: post<Member>('/api/createchannel/removeadmin', { changes: ['chats'] }),
  removeAdminFromGroup: post<Member>('/api/creategroup/removeadmin', { changes: ['chats'] }),
  addSubscribersToGroup: post<Subscribers, { channelID?: string }>('/api/creategroup/addsubscribers', {
    changes: ['chats', 'network'],
  }),
};
