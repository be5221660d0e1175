/*
 * Shows and edits the prices of an offering: recurring plans in one component, the optional
 * lifetime price in the other. The pricing itself belongs to the parent; both components read it
 * from props and report changes through `onChange`. Local state holds only what a dialog needs,
 * namely the bundle being edited or the price being typed. A bar or an add button opens the
 * dialog, and saving there sends the change up and closes it again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AddButton } from '@/components/buttons/AddButton';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { useSheet } from '@/components/overlays/useSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { BundleDialog, OneTimeDialog } from './PlanDialogs';
import { PlanFields } from './PlanFields';
import {
  bundleText,
  getDurationItems,
  isValidPrice,
  newDraft,
  type PlanDraft,
  PRICE_RANGE,
  type Pricing,
  withBundle,
} from './planList';

/**
 * `onChange` gets only the keys that change, `plans` or `oneTimePrice`, and the parent has to
 * merge them into the rest. `plans` is always passed as a complete list.
 */
type Props = { noun: 'channel' | 'group'; pricing: Pricing; onChange: (changes: Partial<Pricing>) => void };

type BarProps = { text: string; isValid: boolean; onEdit: () => void; onRemove: () => void };

/**
 * An invalid price only turns red; it can still be edited or removed.
 */
const PriceBar = ({ text, isValid, onEdit, onRemove }: BarProps) => (
  <View style={styles.bar}>
    <Touchable label={text} accessibilityHint="Edits this price" onPress={onEdit} style={styles.barText}>
      <Text style={[textStyles.body, !isValid && styles.invalid]}>{text}</Text>
    </Touchable>
    <IconButton icon="close-circle" label={`Remove ${text}`} color={palette.grayLight} onPress={onRemove} />
  </View>
);

/** The recurring plans: the first as fields, the others as bars that open a dialog. */
export function RecurringPlans(props: Props & { hasShortLabels?: boolean }) {
  const { noun, pricing, hasShortLabels = false, onChange } = props;
  // The list must hold at least one plan, since the fields below read `first` without a check.
  // Edits here keep that true: removing a bundle puts `first` back in front of those that remain.
  // The removed one is found by identity, so another bundle with the same values stays.
  const [first, ...bundles] = pricing.plans;
  // Also tells whether the dialog is open: undefined means closed. A bar passes its position in
  // the full list, so the first bundle, at 0 in `bundles`, is opened with index 1.
  const [draft, setDraft] = useState<PlanDraft>();
  return (
    <View style={styles.section}>
      <View style={styles.card}>
        <PlanFields
          plan={first}
          periods={getDurationItems(pricing, first.channelPeriod)}
          hasShortLabels={hasShortLabels}
          onChange={(changes) => onChange({ plans: [{ ...first, ...changes }, ...bundles] })}
        />
        <Text style={textStyles.note}>
          {`Amount a user has to pay to access this ${noun}. Access price can be ${PRICE_RANGE}.`}
        </Text>
      </View>
      {bundles.map((bundle, index) => (
        <PriceBar
          key={index}
          text={bundleText(bundle)}
          isValid={isValidPrice(bundle.channelPrice)}
          onEdit={() => setDraft({ ...bundle, index: index + 1 })}
          onRemove={() => onChange({ plans: [first, ...bundles.filter((other) => other !== bundle)] })}
        />
      ))}
      <AddButton label="Add Bundle" onPress={() => setDraft(newDraft(pricing))} />
      {draft && (
        <BundleDialog
          pricing={pricing}
          initial={draft}
          onSave={(saved) => {
            // Works on a copy that comes back from the dialog, so cancelling leaves the plans as
            // they were.
            onChange(withBundle(pricing, saved));
            setDraft(undefined);
          }}
          onClose={() => setDraft(undefined)}
        />
      )}
    </View>
  );
}

/** The optional price for lifetime access. */
export function OneTimePrice({ noun, pricing, isNoteLast, onChange }: Props & { isNoteLast?: boolean }) {
  const { oneTimePrice } = pricing;
  // No price becomes '', so that it can be compared with the typed text and an untouched empty
  // field doesn't count as edited.
  const saved = oneTimePrice ?? '';
  /** What was typed last, also if the dialog was cancelled. */
  const [typed, setTyped] = useState<string>();
  // `??` keeps an emptied field empty, where `||` would bring the saved price back. Example: with
  // 100 saved, typing 250 and cancelling leaves the bar at ₹100, but the dialog opens with 250
  // next time and counts as edited.
  const draft = typed ?? saved;
  const dialog = useSheet();
  const note = (
    <Text style={textStyles.note}>
      {`You can choose to collect a one time price for your ${noun} which will give lifetime access to your user.`}
    </Text>
  );
  // An empty string is treated like null here and shows the add button. `isNoteLast` only moves
  // the note from above the price to below it.
  return (
    <View style={styles.section}>
      {!isNoteLast && note}
      {oneTimePrice ? (
        <PriceBar
          text={`₹${oneTimePrice} for one time`}
          isValid={isValidPrice(oneTimePrice)}
          onEdit={dialog.open}
          onRemove={() => {
            // Without this, adding a price after the removal could open with text typed for the
            // old one.
            setTyped(undefined);
            onChange({ oneTimePrice: null });
          }}
        />
      ) : (
        <AddButton label="Add One Time Price" onPress={dialog.open} />
      )}
      {isNoteLast && note}
      {dialog.visible && (
        <OneTimeDialog
          draft={draft}
          isEdited={draft !== saved}
          onChange={setTyped}
          onSave={() => {
            // Makes the next opening start from the saved price. Clearing it first doesn't affect
            // the line below, as `draft` is a constant of this render.
            setTyped(undefined);
            onChange({ oneTimePrice: draft });
            dialog.close();
          }}
          onClose={dialog.close}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  card: { gap: 16, padding: 16, borderWidth: 1, borderRadius: 12, borderColor: palette.seperator },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 4,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  barText: { flex: 1, justifyContent: 'center', paddingLeft: 16, paddingVertical: 12 },
  invalid: { color: palette.danger },
});
