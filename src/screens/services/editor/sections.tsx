/*
 * Holds the parts of the service form that need more than a plain field. `ContactFields` and
 * `PriceField` take the form itself, while the others take a value and a change handler and keep
 * no state of their own. Questions and schedules are not typed here: their buttons open other
 * screens, and the results come back to the editor through its route params.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import type { ProviderContactDetails } from '@/api/account/services';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { CountryPicker } from '@/components/forms/CountryPicker';
import { Dropdown, type DropdownOption } from '@/components/forms/Dropdown';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { PickerField } from '@/components/forms/PickerField';
import type { FormPart } from '@/components/forms/useForm';
import { useSheet } from '@/components/overlays/useSheet';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { digitsOf, readNumber } from '@/lib/format/phoneNumber';
import { textOf } from '@/lib/format/typedNumbers';
import { navigate } from '@/navigation/rootNavigation';

import { countOptions } from '../kinds';
import { look } from '../parts';
import type { ServiceForm } from './serviceForm';

/**
 * The value and handler pair that the editor spreads in from `pick`.
 */
type Choice<Value> = { value: Value; onChange: (value: Value) => void };

/**
 * Shows the email for every kind of service, but the phone number and its country code just for an
 * audio call. Both live in one `contact` object, so each change has to keep the other's value.
 */
export function ContactFields({ form }: { form: FormPart<ServiceForm> }) {
  const picker = useSheet();
  const { type, contact } = form.values;
  const hasPhone = type === 'audio_call';
  // Merges into the held contact, so typing an email keeps the phone. A contact that is still
  // undefined spreads as nothing, and the first change creates it.
  const changeContact = (changes: ProviderContactDetails) => form.change({ contact: { ...contact, ...changes } });

  // Serves both typing and the country picker. Typing keeps the held country code as the default;
  // picking passes the new calling code with the number already there. `readNumber` gets the code
  // as bare digits, so '+91' goes in as '91', and a calling code it returns is stored with the
  // plus again. When it returns none, the code passed in is kept.
  function changePhone(typed: string, code = contact?.country_code) {
    const { callingCode, number } = readNumber(typed, code && digitsOf(code));
    changeContact({ phone: number, country_code: callingCode ? `+${callingCode}` : code });
  }

  // The phone and email inputs are wired by hand, since they sit inside `contact`. The names given
  // to `form.at` must match the field names that `serviceProblem` reports, 'contact.phone' and
  // 'contact.email'.
  return (
    <FormGroup title="SECONDARY CONTACT DETAILS">
      <Text style={[textStyles.note, styles.subtitle]}>
        {`*You will receive an invite and communication on mentioned email ${hasPhone ? 'and phone number' : ''}`}
      </Text>
      {hasPhone && (
        <View style={styles.group}>
          <View style={[look.row, styles.phone]}>
            <PickerField
              label="Country code"
              placeholder="Code"
              text={contact?.country_code}
              onPress={picker.open}
              style={styles.code}
            />
            <View style={look.fill}>
              <FormField
                label="Phone Number"
                showsLabel
                placeholder="Enter number"
                keyboardType="numeric"
                innerRef={form.at('contact.phone')}
                value={textOf(contact?.phone)}
                onChangeText={(phone) => changePhone(phone)}
              />
            </View>
          </View>
          <Text style={textStyles.caption}>
            <Text style={styles.accent}>Note:</Text> Please provide your business phone number for the convenience
          </Text>
          <CountryPicker
            visible={picker.visible}
            onClose={picker.close}
            onPick={({ callingCode }) => changePhone(textOf(contact?.phone), callingCode)}
          />
        </View>
      )}
      <FormField
        label="Email"
        showsLabel
        placeholder="Enter your secondary email address"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        innerRef={form.at('contact.email')}
        value={contact?.email ?? ''}
        onChangeText={(email) => changeContact({ email })}
      />
    </FormGroup>
  );
}

/**
 * The price stays as typed text in the form; `serviceProblem` and `requestOf` turn it into a
 * number.
 */
export const PriceField = ({ form }: { form: FormPart<ServiceForm> }) => (
  <FormField
    label="Pricing"
    showsLabel
    placeholder="Enter price in rupees"
    keyboardType="numeric"
    icon={<Text style={textStyles.heading}>₹</Text>}
    {...form.bind('pricing')}
  />
);

/**
 * The unit is fixed to days, so its picker is disabled and just the count can change. The options
 * are the strings '1' to '30', the same type as `responseTime` in the form. A stored count outside
 * them, such as '45', is still shown through `unlistedText`.
 */
export const ResponseTime = ({ value, onChange }: Choice<string>) => (
  <FormGroup title="Response Time">
    <Text style={[textStyles.note, styles.subtitle]}>Allotting response time to getting back to users</Text>
    <View style={look.row}>
      <PickerField label="Unit" placeholder="Unit" text="Days" disabled onPress={() => {}} style={look.fill} />
      <Dropdown
        label="Response Time"
        placeholder="Days"
        options={countOptions(30)}
        hasSearch={false}
        value={value}
        unlistedText={value}
        onChange={onChange}
        style={look.fill}
      />
    </View>
  </FormGroup>
);

/**
 * The schedules as dropdown options: the value is the schedule's id and the label its name.
 */
export type ScheduleQuery = UseQueryResult<DropdownOption<string>[]>;

/**
 * Fetching is tested before the error, so pressing retry swaps the error for the loader. With an
 * empty list just the button remains. The `!!` matters there: a bare length of 0 would be rendered
 * as text outside a `Text`, which React Native refuses.
 */
export const ScheduleChoice = ({ query, value, onChange }: Choice<string | undefined> & { query: ScheduleQuery }) => (
  <FormGroup title="Choose your available slots">
    {query.isFetching ? (
      <Loader height={56} size="small" />
    ) : query.error ? (
      <ErrorView isPart message={errorMessage(query.error)} onRetry={() => void query.refetch()} />
    ) : (
      !!query.data?.length && (
        <Dropdown
          label="Schedule"
          placeholder="Choose a schedule"
          options={query.data}
          value={value}
          onChange={onChange}
        />
      )
    )}
    <View style={styles.subtitle}>
      <Button
        quiet
        label="+ Create New Schedule"
        onPress={() => navigate('AddNewServiceAvailabilityPersonalInteraction', { fromService: true })}
      />
    </View>
  </FormGroup>
);

/**
 * `service` is the id of a stored service or the kind of a new one, and is passed on to the
 * question screen.
 */
type QuestionnaireProps = Choice<string[]> & { service: string | undefined };

/**
 * A question is known by its position alone, which is its React key and the `dataKey` sent to the
 * question screen. Pressing the second of ['a', 'b'] sends `dataKey` 1, and the answer replaces
 * 'b'; the add button sends no `dataKey`, so the answer is appended. Removal also goes by
 * position, so of two questions with the same text just the pressed one goes.
 */
export const Questionnaire = ({ value: questions, onChange, service }: QuestionnaireProps) => (
  <FormGroup title="User Questionnaire">
    <View style={styles.group}>
      {questions.map((question, dataKey) => (
        <View key={dataKey} style={styles.question}>
          <Touchable
            label={`${dataKey + 1}. ${question}`}
            accessibilityHint="Edits the question"
            onPress={() => navigate('AddNewServiceAskQuestionPersonalInteraction', { question, dataKey, service })}
            style={styles.questionText}
          >
            <Text numberOfLines={1} style={textStyles.body}>{`${dataKey + 1}. ${question}`}</Text>
          </Touchable>
          <IconButton
            icon="close-circle"
            label={`Remove question ${dataKey + 1}`}
            color={palette.grayLight}
            onPress={() => onChange(questions.filter((_, position) => position !== dataKey))}
          />
        </View>
      ))}
      <Button
        white
        icon="add"
        label="Add new question"
        onPress={() => navigate('AddNewServiceAskQuestionPersonalInteraction', { service })}
      />
    </View>
  </FormGroup>
);

/**
 * `subtitle` pulls its content 8 points closer to what stands above it in the group. `phone`
 * aligns to the bottom, so the code picker lines up with the input and not with its label.
 */
const styles = StyleSheet.create({
  subtitle: { marginTop: -8 },
  group: { gap: 8 },
  phone: { alignItems: 'flex-end' },
  code: { width: 108 },
  accent: { ...textStyles.caption, color: themeColors.primary_color },
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 4,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  questionText: { flex: 1, minHeight: 52, justifyContent: 'center', paddingLeft: 16 },
});
