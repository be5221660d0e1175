/*
 * Provides the dialogs for adding or changing a price: one for a recurring bundle, one for the
 * one-time price. Both put their fields into `PriceDialog`, which adds the title, warnings and the
 * two buttons and registers unsaved input while it is mounted. `BundleDialog` keeps its own draft
 * and hands it over only on a successful save, whereas the draft of `OneTimeDialog` belongs to its
 * parent. Neither changes the pricing itself; the caller does that in `onSave` and also has to
 * close the dialog.
 */
import { type ReactNode, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { DiscardDialog } from '@/components/dialogs/DiscardDialog';
import { useUnsaved } from '@/components/forms/guard';
import { isSame } from '@/components/forms/sameValues';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { isBlank } from '@/lib/format/typedNumbers';

import { PlanFields, PriceField } from './PlanFields';
import {
  checkRepeatedDays,
  getDurationItems,
  isCompleteDraft,
  isValidPrice,
  lacksDays,
  type PlanDraft,
  priceWarning,
  type Pricing,
} from './planList';

type FrameProps = {
  title: string;
  /** Leaving the screen would lose the draft. */
  isEdited: boolean;
  /**
   * Falsy entries are skipped, so callers can write conditions inline. The text is also the React
   * key, so two equal warnings must not be shown together.
   */
  warnings: (string | false | undefined)[];
  saveLabel: string;
  /**
   * Only disables the button; `onSave` may still refuse, as it does for bundles.
   */
  canSave: boolean;
  onSave: () => void;
  onClose: () => void;
  /** Replaces `onClose` for the back key. */
  onBack?: () => void;
  children: ReactNode;
};

type ActionProps = { label: string; color: string; disabled?: boolean; onPress: () => void };

const Action = ({ label, color, disabled, onPress }: ActionProps) => (
  <Touchable
    label={label}
    disabled={disabled}
    onPress={() => {
      // Comes before the handler, which may unmount the dialog along with the focused input.
      Keyboard.dismiss();
      onPress();
    }}
    style={styles.action}
  >
    <Text style={[textStyles.label, { color }]}>{label}</Text>
  </Touchable>
);

function PriceDialog(props: FrameProps) {
  const { title, isEdited, warnings, saveLabel, canSave, onSave, onClose, onBack, children } = props;
  // Passes false while nothing was edited, so an untouched dialog has nothing to report.
  useUnsaved(isEdited && 'edited');
  return (
    <DialogFrame
      visible
      label={title}
      onClose={onBack ?? onClose}
      ignoresBackdrop
      hidesKeyboard
      dim={0.5}
      style={styles.dialog}
    >
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        {children}
      </ScrollView>
      {warnings.map(
        (warning) =>
          warning && (
            <Announced key={warning} style={styles.warning}>
              {warning}
            </Announced>
          ),
      )}
      <View style={styles.actions}>
        <Action label="CANCEL" color={palette.danger} onPress={onClose} />
        <Action label={saveLabel} color={themeColors.primary_color} disabled={!canSave} onPress={onSave} />
      </View>
    </DialogFrame>
  );
}

/**
 * `initial` is both the starting value and what the draft is compared with.
 */
type DialogProps<Value> = { initial: Value; onSave: (value: Value) => void; onClose: () => void };

export function BundleDialog({ pricing, initial, onSave, onClose }: DialogProps<PlanDraft> & { pricing: Pricing }) {
  // `initial` is read on the first render only. To edit another plan, the dialog has to be mounted
  // anew, which the caller gets by rendering it only while it has a draft.
  const [draft, setDraft] = useState(initial);
  // Shown in the dialog, since the snackbar would be behind the backdrop.
  const [refusal, setRefusal] = useState<string>();
  const [isAsking, setIsAsking] = useState(false);
  // Compared by value, so typing a change and then undoing it counts as not edited.
  const isEdited = !isSame(draft, initial);
  // An index of null marks a new bundle, which has no period of its own. For an existing one the
  // period comes from `initial` and not the draft, so the list of choices doesn't change when
  // another period is picked.
  const ownPeriod = initial.index === null ? undefined : initial.channelPeriod;

  function save() {
    // The index goes along to tell which plan the draft stands for. On a repeat the dialog stays
    // open with the draft intact, and `onSave` isn't called.
    const repeated = checkRepeatedDays(pricing.plans, draft, draft.index);
    if (repeated) setRefusal(repeated);
    else onSave(draft);
  }

  // Days left blank give no warning, so a fresh dialog doesn't open with a complaint about them.
  // The back key asks before it drops an edited draft, while CANCEL closes at once.
  return (
    <PriceDialog
      title="ADD SUBSCRIPTION BUNDLE"
      isEdited={isEdited}
      warnings={[
        lacksDays(draft) && !isBlank(draft.channelDays) && 'Days shall be more than 0',
        priceWarning(draft.channelPrice),
        refusal,
      ]}
      saveLabel="SAVE BUNDLE"
      canSave={isCompleteDraft(draft)}
      onSave={save}
      onClose={onClose}
      onBack={() => (isEdited ? setIsAsking(true) : onClose())}
    >
      <PlanFields<PlanDraft['channelPeriod']>
        plan={draft}
        periods={[{ value: '', label: 'Select' }, ...getDurationItems(pricing, ownPeriod)]}
        hasShortLabels
        isInDialog
        onChange={(changes) => {
          setDraft({ ...draft, ...changes });
          // The refusal was about the draft before this change. It is checked again on the next
          // save.
          setRefusal(undefined);
        }}
      />
      <DiscardDialog visible={isAsking} onStay={() => setIsAsking(false)} onDiscard={onClose} />
    </PriceDialog>
  );
}

/**
 * The parent holds the draft as text, so it can outlive the dialog.
 */
type OneTimeProps = Pick<FrameProps, 'isEdited' | 'onSave' | 'onClose'> & {
  draft: string;
  onChange: (draft: string) => void;
};

/**
 * `actions` brings no `onBack`, so the back key closes this dialog just as CANCEL does, without a
 * question. The price is the only input, which is why a valid one is enough to save.
 */
export const OneTimeDialog = ({ draft, onChange, ...actions }: OneTimeProps) => (
  <PriceDialog
    title="ADD ONETIME PRICE"
    warnings={[priceWarning(draft)]}
    saveLabel="SAVE PRICE"
    canSave={isValidPrice(draft)}
    {...actions}
  >
    <PriceField value={draft} onChange={onChange} />
  </PriceDialog>
);

const styles = StyleSheet.create({
  dialog: { borderRadius: 12, backgroundColor: palette.pureWhite },
  title: { ...textStyles.label, padding: 16 },
  fields: { gap: 16, paddingHorizontal: 16 },
  warning: { ...textStyles.note, paddingTop: 8, paddingHorizontal: 16, color: palette.danger },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', padding: 8 },
  action: { justifyContent: 'center', paddingHorizontal: 12 },
});
