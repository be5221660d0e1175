// What differs between managing a channel and managing a group, beyond `kinds`.
import { accountApi } from '@/api';
import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';

export const managing = {
  channel: {
    edit: accountApi.editChannel,
    addCategory: accountApi.addCategoryToChannel,
    addSubscribers: accountApi.addSubscribersToChannel,
    addAdmins: accountApi.addAdminsToChannel,
    promote: accountApi.addAdminToChannel,
    demote: accountApi.removeAdminFromChannel,
    remove: accountApi.removeMemberFromChannel,
    firstSubscribersPicker: 'AddChannelSubscribers',
    subscribersPicker: 'AddChannelSubscribersExisting',
    adminsPicker: 'AddAdminsFromSubscribersChannel',
  },
  group: {
    edit: accountApi.editGroup,
    addCategory: accountApi.addCategoryToGroup,
    addSubscribers: accountApi.addSubscribersToGroup,
    addAdmins: accountApi.addAdminsToGroup,
    promote: accountApi.addAdminToGroup,
    demote: accountApi.removeAdminFromGroup,
    remove: accountApi.removeMemberFromGroup,
    firstSubscribersPicker: 'AddGroupSubscribers',
    subscribersPicker: 'AddGroupSubscribersExisting',
    adminsPicker: 'AddAdminsFromSubscribersGroup',
  },
} as const;

/** Refetches the chat's record, its members and its counts. */
export const refreshChat = (channelID: string) =>
  void queryClient.invalidateQueries({ queryKey: [...queryKeys.chatRecord, channelID] });
