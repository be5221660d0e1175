import { communityApi } from '@/api';
import type { RolePermission } from '@/api/community/roles';
import type { InSpace } from '@/api/row';
import { showErrorToast } from '@/components/messages/toast';
import { showSnackbar } from '@/state/snackbar';

/** What differs between the two roles whose rights the owner sets. */
export type Role = {
  title: string;
  /** Names the rights in messages. */
  subject: string;
  intro?: string;
  savedText: string;
  read: (scope: InSpace) => Promise<RolePermission[] | undefined>;
  save: (rights: RolePermission[], scope: InSpace) => Promise<unknown>;
  showError: (text: string) => void;
};

export const moderator: Role = {
  title: 'Moderator Settings',
  subject: 'Moderator permissions',
  savedText: 'Successfully updated moderator permissions!',
  read: async () => (await communityApi.getModeratorRoles({}))?.moderator_permissions,
  save: (moderator_permissions, { space_id }) => communityApi.saveModeratorRoles({ moderator_permissions, space_id }),
  showError: showSnackbar,
};

export const assistantModerator: Role = {
  title: 'Assistant moderator settings',
  subject: 'Assistant moderator permissions',
  intro:
    'Assistant Moderators, on the other hand, also enjoy special privileges granted by the admin through configurable settings listed below. However, their actions are attributed to their own name, ensuring transparency in community moderation.',
  savedText: 'Successfully updated assistant moderator permissions!',
  read: async (scope) => (await communityApi.getAsstModeratorRoles(scope))?.assistant_moderator_permissions,
  save: (assistant_moderator_permissions, { community_id, space_id }) =>
    communityApi.saveAsstModeratorRoles({ community_id, assistant_moderator_permissions, space_id }),
  showError: showErrorToast,
};

/** The first right is the master switch: it sets all the others, and goes off when any of them does. */
export function toggleRight(rights: RolePermission[], key: string) {
  const [master] = rights;
  if (master?.key === key && typeof master.value === 'boolean') {
    return rights.map((right) => ({ ...right, value: !master.value }));
  }
  const value = !rights.find((right) => right.key === key)?.value;
  return rights.map((right) => (right.key === key || (right === master && !value) ? { ...right, value } : right));
}
