import { communityApi } from '@/api';
import type { MemberListEntry, MemberMenuItem } from '@/api/community/members';
import type { InSpace } from '@/api/row';
import type { Confirmation } from '@/components/dialogs/useConfirm';
import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';
import { fullName } from '@/lib/format/words';
import { spaceApi } from '@/state/community/requests';
import { isModeratorRole, isOwnerRole } from '@/state/community/rights';

export type MemberAction = {
  label: string;
  icon: IconName;
  isBlock?: true;
  /** Missing for adding a label, which opens the label editor. */
  confirmed?: { ask: Confirmation; request: () => Promise<unknown>; success: string };
};

type Viewer = { userId?: string; ownerId?: string | null; isOwner: boolean };

const ASSISTANT_MENU: MemberMenuItem[] = [
  { name: 'Make Assistant Moderator', type: 'make' },
  { name: 'Make Support Agent', type: 'make_support_agent' },
  { name: 'Block Member', type: 'block' },
  { name: 'Verify user', type: 'verify' },
  { name: 'Add profile label', type: 'add_label' },
];

function getRoleName(role = '') {
  if (role.includes('ASSISTANT_MODERATOR')) return 'ASSISTANT_MODERATOR';
  return isModeratorRole(role) ? 'MODERATOR' : role;
}

const ask = (question: string, button: string, color: string = palette.red) => ({
  title: `Are you sure you want to ${question}`,
  button,
  color,
});

function roleActions({ user_id, profile_obj, role_name, three_dots = [] }: MemberListEntry, scope: InSpace) {
  const name = fullName(profile_obj);
  const role = getRoleName(role_name);
  const inSpace = { ...scope, user_id };
  const inCommunity = { community_id: scope.community_id, user_id };
  const entries: [isOffered: boolean, action: MemberAction][] = [
    [
      role === 'USER',
      {
        label: 'Make Moderator',
        icon: 'shield-checkmark-outline',
        confirmed: {
          ask: ask(`make ${name} as moderator?`, 'Make Moderator', palette.primary),
          request: () => spaceApi('addModerator')(inSpace),
          success: 'Member added as moderator successfully',
        },
      },
    ],
    [
      role === 'USER',
      {
        label: 'Make Assistant Moderator',
        icon: 'shield-half-outline',
        confirmed: {
          ask: ask(`make ${name} as assistant moderator?`, 'Make Assistant Moderator', palette.primary),
          request: () => communityApi.addAsstModeratorV2({ ...inSpace, three_dots: ASSISTANT_MENU }),
          success: 'Member added as assistant moderator successfully',
        },
      },
    ],
    [
      role !== 'SUPPORT_AGENT',
      {
        label: 'Make Support Agent',
        icon: 'headset-outline',
        confirmed: {
          ask: ask(`make ${name} as support agent?`, 'Make Agent'),
          request: () => communityApi.addSupportAgent(inCommunity),
          success: 'Member added as support agent successfully',
        },
      },
    ],
    [
      role === 'SUPPORT_AGENT',
      {
        label: 'Remove Support Agent',
        icon: 'person-remove-outline',
        confirmed: {
          ask: ask(`remove ${name} as support agent?`, 'Remove'),
          request: () => communityApi.removeSupportAgent(inCommunity),
          success: 'Support agent removed successfully',
        },
      },
    ],
    [
      role === 'MODERATOR',
      {
        label: 'Remove Moderator',
        icon: 'person-remove-outline',
        confirmed: {
          ask: ask(`remove ${name} as moderator?`, 'Remove'),
          request: () => spaceApi('removeModerator')(inSpace),
          success: 'Member removed as moderator successfully',
        },
      },
    ],
    [
      role === 'ASSISTANT_MODERATOR',
      {
        label: 'Remove Assistant Moderator',
        icon: 'person-remove-outline',
        confirmed: {
          ask: ask(`remove ${name} as assistant moderator?`, 'Remove'),
          request: () => communityApi.removeAsstModeratorV2({ ...inSpace, three_dots }),
          success: 'Member removed as assistant moderator successfully',
        },
      },
    ],
  ];
  return entries.filter(([isOffered]) => isOffered).map(([, action]) => action);
}

const blockAction = ({ user_id, profile_obj }: MemberListEntry, scope: InSpace): MemberAction => ({
  label: 'Block member',
  icon: 'ban-outline',
  isBlock: true,
  confirmed: {
    ask: ask(`block ${profile_obj.first_name ?? ''}`, 'Block'),
    request: () => spaceApi('blockUser')({ ...scope, user_id, to_delete: {} }),
    success: 'Member blocked successfully',
  },
});

/** The backend decides which of these a member has, and names them. */
function badgeActions({ user_id, profile_obj, three_dots = [] }: MemberListEntry) {
  const name = fullName(profile_obj);
  const badge = three_dots.find(({ type }) => type === 'verify' || type === 'un_verify');
  const label = three_dots.find(({ type }) => type === 'add_label' || type === 'remove_label');
  const actions: MemberAction[] = [];
  if (badge) {
    const verify = badge.type === 'verify';
    actions.push({
      label: badge.name,
      icon: 'checkmark-circle-outline',
      confirmed: {
        ask: ask(`${verify ? 'verify' : 'un-verify'} ${name}?`, 'Confirm'),
        request: () => communityApi.editVerification({ user_id, verify }),
        success: `Member ${verify ? 'verified' : 'unverified'} successfully`,
      },
    });
  }
  if (label) {
    const removal = {
      ask: ask(`remove profile label for ${name}?`, 'Confirm'),
      request: () => communityApi.editLabel({ user_id, label: '', label_color: '' }),
      success: "Member's label removed successfully",
    };
    actions.push({
      label: label.name,
      icon: 'pricetag-outline',
      confirmed: label.type === 'remove_label' ? removal : undefined,
    });
  }
  return actions;
}

/** The menu of a member's row. Neither the viewer nor the owner can be blocked or given another role. */
export function actionsFor(member: MemberListEntry, viewer: Viewer, scope: InSpace): MemberAction[] {
  const isProtected = [viewer.userId, viewer.ownerId].includes(member.user_id) || isOwnerRole(member.role_name);
  if (isProtected) return badgeActions(member);
  return [...(viewer.isOwner ? roleActions(member, scope) : []), blockAction(member, scope), ...badgeActions(member)];
}
