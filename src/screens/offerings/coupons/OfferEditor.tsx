import { StyleSheet, View } from 'react-native';

import type { OfferEntry } from '@/api/account/coupons';
import { DeadEnd } from '@/components/DeadEnd';
import { Dropdown } from '@/components/forms/Dropdown';
import { useFormState } from '@/components/forms/edits';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { FormScreen } from '@/components/forms/FormScreen';
import { useSending } from '@/components/forms/useSending';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { showSnackbar } from '@/state/snackbar';

import { refusalText } from '../refusalText';
import type { CouponCalls } from './kinds';
import {
  changeOf,
  DISCOUNT_TYPES,
  type Editor,
  endTimesOf,
  formOf,
  type OfferForm,
  problemOf,
  requestOf,
  START_TIMES,
  VIEWS,
} from './offerForm';

type Props = {
  editor: Editor;
  /** Undefined if the kind of offering is unknown. */
  calls: CouponCalls | undefined;
  offeringId: string | undefined;
  /** A flat discount must stay below it. */
  price: number | string | undefined;
  allowsFlatDiscount: boolean;
  editOffer?: boolean;
  initialOffer?: OfferEntry;
};

const ADD_FAILED = 'Unable to add offer. Please try again later';
const EDIT_FAILED = 'Unable to edit offer. Please try again later';

export function OfferEditor({ editor, calls, offeringId, price, allowsFlatDiscount, editOffer, initialOffer }: Props) {
  const edited = editOffer ? initialOffer : undefined;
  const [form, setForm] = useFormState(() => formOf(edited));
  const { isBusy, send } = useSending();
  const change = (fields: Partial<OfferForm>) => setForm((old) => ({ ...old, ...fields }));

  const title = editOffer ? 'Edit Offer' : 'New Offer';
  if (!offeringId || !calls) return <DeadEnd title={title} text="Not allowed: no offering was chosen." />;
  if (editOffer && !edited) return <DeadEnd title={title} text="Not allowed: no offer was chosen." />;

  const save = () => {
    const problem = !edited && problemOf(form, price, editor);
    if (problem) return showSnackbar(problem);
    send(
      () =>
        edited
          ? calls.edit(offeringId, edited._id, changeOf(form)).catch(() => Promise.reject(EDIT_FAILED))
          : calls
              .create(offeringId, requestOf(form))
              .catch((reason) => Promise.reject(refusalText(reason, ADD_FAILED))),
      () => (edited ? 'Edited successfully!' : 'Added successfully!'),
    );
  };

  const timing = (
    <>
      {editor.hasViewPicker && (
        <Dropdown label="Offer Type" options={VIEWS} value={form.view} onChange={(view) => change({ view })} />
      )}
      {!edited && (
        <Dropdown label="Start time" options={START_TIMES} value={form.start} onChange={(start) => change({ start })} />
      )}
      <View>
        <Dropdown
          label="End time"
          options={endTimesOf(edited)}
          hasSearch={false}
          value={form.end}
          onChange={(end) => change({ end })}
        />
        <Text style={styles.hint}>{editor.endHint}</Text>
      </View>
    </>
  );

  return (
    <FormScreen title={title} onSave={save} isSaving={isBusy}>
      {edited ? (
        <>
          <Text role="heading" style={textStyles.label}>
            Configure Offer
          </Text>
          {timing}
        </>
      ) : (
        <>
          <CouponFields form={form} change={change} allowsFlatDiscount={allowsFlatDiscount} />
          <FormGroup title="Configure Offer">{timing}</FormGroup>
        </>
      )}
    </FormScreen>
  );
}

type FieldsProps = { form: OfferForm; change: (fields: Partial<OfferForm>) => void; allowsFlatDiscount: boolean };

const CouponFields = ({ form, change, allowsFlatDiscount }: FieldsProps) => (
  <>
    <View>
      <FieldLabel icon="gift-outline" text="Create Coupon Code" />
      <FormField
        label="Coupon code"
        placeholder="Enter code"
        autoCapitalize="none"
        autoCorrect={false}
        value={form.code}
        onChangeText={(code) => change({ code })}
      />
      <Text style={[styles.hint, styles.highlighted]}>a-z, 0-9, min 3 & max 15 characters allowed</Text>
    </View>
    <View>
      <FieldLabel icon="pricetag-outline" text={allowsFlatDiscount ? 'Discount Type' : 'Discount'} />
      {allowsFlatDiscount && (
        <Dropdown
          label="Discount Type"
          placeholder="Discount Type"
          options={DISCOUNT_TYPES}
          value={form.type}
          onChange={(type) => change({ type })}
          style={styles.type}
        />
      )}
      <FormField
        label="Discount value"
        placeholder={form.type === 'value' ? 'Enter flat discount off' : 'Enter discount %'}
        keyboardType="numeric"
        value={form.discount}
        onChangeText={(discount) => change({ discount })}
      />
    </View>
  </>
);

const styles = StyleSheet.create({
  hint: { ...textStyles.caption, marginTop: 8, marginHorizontal: 4 },
  highlighted: { color: themeColors.primary_color },
  type: { marginBottom: 12 },
});
