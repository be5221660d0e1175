import { StyleSheet, View } from 'react-native';

import { failWith } from '@/api';
import type { OfferEntry } from '@/api/account/coupons';
import { DeadEnd } from '@/components/DeadEnd';
import { Dropdown } from '@/components/forms/Dropdown';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { FormScreen } from '@/components/forms/FormScreen';
import { type FormPart, useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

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

type FieldsProps = {
  editor: Editor;
  calls: CouponCalls;
  offeringId: string;
  /** A flat discount must stay below it. */
  price: number | string | undefined;
  allowsFlatDiscount: boolean;
  edited?: OfferEntry;
};

type Props = Omit<FieldsProps, 'calls' | 'offeringId' | 'edited'> & {
  /** Undefined if the kind of offering is unknown. */
  calls: CouponCalls | undefined;
  offeringId: string | undefined;
  editOffer?: boolean;
  initialOffer?: OfferEntry;
};

const ADD_FAILED = 'Unable to add offer. Please try again later';
const EDIT_FAILED = 'Unable to edit offer. Please try again later';

const titleOf = (isEdit: boolean) => (isEdit ? 'Edit Offer' : 'New Offer');

export function OfferEditor({ calls, offeringId, editOffer = false, initialOffer, ...fields }: Props) {
  const title = titleOf(editOffer);
  if (!offeringId || !calls) return <DeadEnd title={title} text="Not allowed: no offering was chosen." />;
  if (editOffer && !initialOffer) return <DeadEnd title={title} text="Not allowed: no offer was chosen." />;
  return (
    <OfferFields {...fields} calls={calls} offeringId={offeringId} edited={editOffer ? initialOffer : undefined} />
  );
}

function OfferFields({ editor, calls, offeringId, price, allowsFlatDiscount, edited }: FieldsProps) {
  const form = useForm({
    subject: 'Offer',
    id: edited?._id,
    about: offeringId,
    load: () => formOf(edited),
    check: (values) => (edited ? undefined : problemOf(values, price, editor)),
    send: (values) =>
      edited
        ? calls.edit(offeringId, edited._id, changeOf(values)).catch(() => Promise.reject(EDIT_FAILED))
        : calls
            .create(offeringId, requestOf(values))
            .catch((reason) => failWith(reason, refusalText(reason, ADD_FAILED))),
    done: () => (edited ? 'Edited successfully!' : 'Added successfully!'),
  });
  const { pick } = form;

  const timing = (
    <>
      {editor.hasViewPicker && <Dropdown label="Offer Type" options={VIEWS} {...pick('view')} />}
      {!edited && <Dropdown label="Start time" options={START_TIMES} {...pick('start')} />}
      <View>
        <Dropdown label="End time" options={endTimesOf(edited)} hasSearch={false} {...pick('end')} />
        <Text style={styles.hint}>{editor.endHint}</Text>
      </View>
    </>
  );

  return (
    <FormScreen title={titleOf(!!edited)} form={form}>
      {edited ? (
        <>
          <Text role="heading" style={textStyles.label}>
            Configure Offer
          </Text>
          {timing}
        </>
      ) : (
        <>
          <CouponFields form={form} allowsFlatDiscount={allowsFlatDiscount} />
          <FormGroup title="Configure Offer">{timing}</FormGroup>
        </>
      )}
    </FormScreen>
  );
}

type CouponProps = { form: FormPart<OfferForm>; allowsFlatDiscount: boolean };

const CouponFields = ({ form: { values, bind, pick }, allowsFlatDiscount }: CouponProps) => (
  <>
    <View>
      <FieldLabel icon="gift-outline" text="Create Coupon Code" />
      <FormField
        label="Coupon code"
        placeholder="Enter code"
        autoCapitalize="none"
        autoCorrect={false}
        {...bind('code', 'discount')}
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
          {...pick('type')}
          style={styles.type}
        />
      )}
      <FormField
        label="Discount value"
        placeholder={values.type === 'value' ? 'Enter flat discount off' : 'Enter discount %'}
        keyboardType="numeric"
        {...bind('discount')}
      />
    </View>
  </>
);

const styles = StyleSheet.create({
  hint: { ...textStyles.caption, marginTop: 8, marginHorizontal: 4 },
  highlighted: { color: themeColors.primary_color },
  type: { marginBottom: 12 },
});
