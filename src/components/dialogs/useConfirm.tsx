import { useEffect, useId } from 'react';

import { palette } from '@/config/palette';
import { createSignal, useSignal } from '@/lib/signal';

import { useOnBlur } from '../useOnBlur';
import { CustomModal } from './CustomModal';

export type Confirmation = {
  title: string;
  text?: string;
  /** Label of the confirm button. */
  button: string;
  /** Label of the other button; "Cancel" by default. */
  cancel?: string;
  /** Renders the confirm button in red. */
  isDestructive?: boolean;
  /** Any other colour for the confirm button. */
  color?: string;
};

const pending = createSignal<(Confirmation & { owner: string; resolve: (isConfirmed: boolean) => void }) | null>(null);

function answer(isConfirmed: boolean) {
  pending.get()?.resolve(isConfirmed);
  pending.set(null);
}

function withdraw(owner: string) {
  if (pending.get()?.owner === owner) answer(false);
}

/**
 * `if (await confirm({ title, text, button })) …`. Resolves to false if the dialog is cancelled, dismissed or replaced
 * by another, if the screen loses focus, or if the calling component unmounts.
 */
export function useConfirm() {
  const owner = useId();
  useOnBlur(() => withdraw(owner));
  useEffect(() => () => withdraw(owner), [owner]);

  return (confirmation: Confirmation) =>
    new Promise<boolean>((resolve) => {
      pending.get()?.resolve(false);
      pending.set({ ...confirmation, owner, resolve });
    });
}

/** Mount once, at the root. */
export function ConfirmHost() {
  const shown = useSignal(pending);
  if (!shown) return null;
  return (
    <CustomModal
      isVisible
      infoText={shown.title}
      subText={shown.text}
      option1={shown.cancel ?? 'Cancel'}
      option2={shown.button}
      opt2Color={shown.isDestructive ? palette.danger : shown.color}
      closeModal={() => answer(false)}
      onContinue={() => answer(false)}
      onDone={() => answer(true)}
    />
  );
}
