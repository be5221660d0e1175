import { useState } from 'react';
import { Keyboard } from 'react-native';

import { communityApi } from '@/api';
import type { MemberListEntry } from '@/api/community/members';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { ActionSheet } from '@/components/overlays/ActionSheet';
import { useSheet } from '@/components/overlays/useSheet';
import { useOnBlur } from '@/components/useOnBlur';
import { settle, useSpaceScope } from '@/state/community/requests';
import { isOwnerRole } from '@/state/community/rights';
import { updateUserBlockStatus } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

import { type LabelDraft, LabelModal } from './LabelModal';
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
  const editor = useSheet();
  const [member, setMember] = useState<MemberListEntry>();
  const [draft, setDraft] = useState<LabelDraft & { user_id: string }>();
  const actions = useMemberActions(member);
  const close = () => setMember(undefined);
  useOnBlur(close);

  async function run({ user_id }: MemberListEntry, { confirmed, isBlock }: MemberAction) {
    if (!confirmed) {
      if (draft?.user_id !== user_id) setDraft({ user_id, text: '' });
      return editor.open();
    }
    if (!(await confirm(confirmed.ask))) return;
    await settle(confirmed.request(), {
      done() {
        if (isBlock) store.dispatch(updateUserBlockStatus({ user_id }));
        return confirmed.success;
      },
    });
  }

  function addLabel(user_id: string, label: string, label_color: string) {
    editor.close();
    void settle(communityApi.editLabel({ user_id, label, label_color }), {
      done() {
        // Only now, so that a refused label is still there when the editor reopens.
        setDraft((current) => (current === draft ? undefined : current));
        return "Member's label added successfully";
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
        {draft && editor.visible && (
          <LabelModal
            draft={draft}
            onChange={(changes) => setDraft({ ...draft, ...changes })}
            onClose={editor.close}
            onApply={(label, color) => addLabel(draft.user_id, label, color)}
          />
        )}
      </>
    ),
  };
}
