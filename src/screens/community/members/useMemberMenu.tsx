import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { MemberListEntry } from '@/api/community/members';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { ActionSheet } from '@/components/overlays/ActionSheet';
import { useOnBlur } from '@/components/useOnBlur';
import { settle, useSpaceScope } from '@/state/community/requests';
import { isOwnerRole } from '@/state/community/rights';
import { updateUserBlockStatus } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

import { LabelModal } from './LabelModal';
import { actionsFor, type MemberAction } from './memberActions';

export function useMemberActions(member?: MemberListEntry) {
  const { follower_roles: role, userId, created_by } = useAppSelector(({ community }) => community);
  const scope = useSpaceScope();
  if (!member || !role?.can_block_unblock_member) return [];
  return actionsFor(member, { userId, ownerId: created_by, isOwner: isOwnerRole(role.name) }, scope);
}

/** One menu and one label editor serve all rows, since rows are recycled. Render `overlays` once. */
export function useMemberMenu() {
  const confirm = useConfirm();
  const [member, setMember] = useState<MemberListEntry>();
  const [labelledId, setLabelledId] = useState<string>();
  const actions = useMemberActions(member);
  const close = () => setMember(undefined);
  useOnBlur(close);

  async function run({ user_id }: MemberListEntry, { confirmed, isBlock }: MemberAction) {
    if (!confirmed) return setLabelledId(user_id);
    if (!(await confirm(confirmed.ask))) return;
    await settle(confirmed.request(), {
      done() {
        if (isBlock) store.dispatch(updateUserBlockStatus({ user_id }));
        return confirmed.success;
      },
    });
  }

  return {
    open(pressed: MemberListEntry) {
      Keyboard.dismiss();
      setMember(pressed);
    },
    overlays: (
      <>
        {member && (
          <ActionSheet
            onEnd={close}
            actions={actions.map((action) => ({
              label: action.label,
              icon: action.icon,
              isDestructive: action.isBlock,
              run: () => void run(member, action),
            }))}
          />
        )}
        {labelledId && <LabelModal userId={labelledId} onClose={() => setLabelledId(undefined)} />}
      </>
    ),
  };
}
