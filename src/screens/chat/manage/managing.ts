// What differs between managing a channel and managing a group, beyond `kinds`.
import { accountApi } from '@/api';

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
