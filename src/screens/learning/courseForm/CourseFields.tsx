import type { ComponentProps, ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Dropdown } from '@/components/forms/Dropdown';
import { EntryList } from '@/components/forms/EntryList';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { RadioButton } from '@/components/forms/RadioButton';
import { SwitchRow } from '@/components/forms/SwitchRow';
import type { FormPart } from '@/components/forms/useForm';
import type { IconName } from '@/components/icons';
import { FaqFields } from '@/features/selling/FaqFields';
import { RewardField } from '@/features/selling/RewardField';

import { VALIDITY_PERIODS } from '../course/coursePrices';
import { rewardInputOf } from './checks';
import { blankLesson, cleanDays, type CourseForm, emptyIntro, type FormLesson, type Validity } from './courseForm';
import { IntroTile, LessonTiles } from './tiles';
import { UploadProgressDialog } from './UploadProgressDialog';
import { useCourseUploads } from './useCourseUploads';

const MAX_LESSONS = 100;

type RadiosProps<Value> = {
  icon: IconName;
  title: string;
  options: readonly Value[];
  value: Value;
  onChange: (value: Value) => void;
};

function Radios<Value extends string>({ icon, title, options, value, onChange }: RadiosProps<Value>) {
  return (
    <View role="radiogroup" aria-label={title}>
      <FieldLabel icon={icon} text={title} />
      {options.map((option) => {
        const label = option === 'other' ? 'Other' : option;
        const isChosen = option === value;
        const choose = () => {
          Keyboard.dismiss();
          onChange(option);
        };
        return <RadioButton key={option} label={label} checked={isChosen} onPress={choose} />;
      })}
    </View>
  );
}

const PERIODS = [...VALIDITY_PERIODS, { value: 'Custom', label: 'Custom' }] as const;

type ValidityProps = {
  validity: Validity;
  onChange: (validity: Validity) => void;
  daysRef: ComponentProps<typeof FormField>['innerRef'];
};

const ValidityFields = ({ validity, onChange, daysRef }: ValidityProps) => (
  <>
    <SwitchRow
      icon="hourglass-outline"
      label="Course validity"
      note="Select how long your subscribers will have access to the course after purchase. If not enabled, it is accessible lifetime"
      value={validity.isOn}
      onChange={(isOn) => onChange({ ...validity, isOn })}
    />
    {validity.isOn && (
      <Dropdown<number | 'Custom'>
        label="Validity period"
        placeholder="Select"
        options={PERIODS}
        value={validity.period}
        onChange={(period) => onChange({ ...validity, period })}
      />
    )}
    {validity.isOn && validity.period === 'Custom' && (
      <FormField
        label="Number of days"
        placeholder="Enter no. of days"
        keyboardType="number-pad"
        innerRef={daysRef}
        value={validity.days}
        onChangeText={(text) => onChange({ ...validity, days: cleanDays(text) })}
      />
    )}
  </>
);

type Props = {
  form: FormPart<CourseForm>;
  isNew: boolean;
  /** Rendered beside the first heading. */
  action?: ReactNode;
};

/** The fields of a new or an existing course. */
export function CourseFields({ form, isNew, action }: Props) {
  const { values, change, bind, pick, at } = form;
  const uploads = useCourseUploads(isNew, change);
  const isEditable = (lesson: FormLesson) => isNew || !!lesson.is_editable;
  const nextKey = Math.max(-1, ...values.lessons.map(({ key }) => (typeof key === 'number' ? key : -1))) + 1;

  return (
    <>
      <View style={styles.head}>
        <View style={styles.heading}>
          <FieldLabel icon="school-outline" text="Add course details" />
        </View>
        {action}
      </View>
      <View ref={at('introUrl')}>
        <IntroTile
          intro={values.introUrl}
          onTrailer={uploads.uploadTrailer}
          onCover={uploads.uploadCover}
          onRemove={() => change({ introUrl: emptyIntro })}
        />
      </View>
      <FormField label="Course title" multiline={!isNew} startsShort {...bind('title')} />
      <FormField label="Description" multiline {...bind('description')} />

      <FormGroup>
        <Radios
          icon="language-outline"
          title="Course language"
          options={['English', 'Hindi', 'other']}
          {...pick('language')}
        />
        {values.language === 'other' && <FormField label="Enter Language" {...bind('otherLanguage')} />}
      </FormGroup>

      <FormGroup>
        <Radios
          icon="desktop-outline"
          title="Course availability on desktop"
          options={['Yes', 'No']}
          {...pick('is_content_visible_on_web')}
        />
      </FormGroup>

      <FormGroup>
        <EntryList<FormLesson>
          title="Upload course lessons"
          icon="cloud-upload-outline"
          noun="Lesson"
          addLabel="Add more lesson"
          blank={{ ...blankLesson, ...(!isNew && { is_editable: true }), key: nextKey }}
          entries={values.lessons}
          max={MAX_LESSONS}
          canDelete={isEditable}
          onChange={(update) => change(({ lessons }) => ({ lessons: update(lessons) }))}
        >
          {(lesson, replace, name) => (
            <>
              <FormField
                label={`Title of ${name}`}
                placeholder="Lesson title"
                innerRef={at(`lessons.${lesson.key}.title`)}
                value={lesson.title ?? ''}
                onChangeText={(title) => replace({ ...lesson, title })}
              />
              <FormField
                label={`Description of ${name}`}
                placeholder="Lesson description"
                multiline
                innerRef={at(`lessons.${lesson.key}.description`)}
                value={lesson.description ?? ''}
                onChangeText={(description) => replace({ ...lesson, description })}
              />
              <View ref={at(`lessons.${lesson.key}`)}>
                <LessonTiles
                  lesson={lesson}
                  name={name}
                  isProcessing={!isEditable(lesson)}
                  onChange={replace}
                  onVideo={() => uploads.uploadLessonVideo(lesson.key)}
                  onFile={() => uploads.uploadLessonFile(lesson.key)}
                />
              </View>
            </>
          )}
        </EntryList>
      </FormGroup>

      {values.validity && (
        <FormGroup ref={at('validity')}>
          <ValidityFields
            validity={values.validity}
            onChange={(validity) => change({ validity })}
            daysRef={at('validity.days')}
          />
        </FormGroup>
      )}

      <FormGroup>
        <View>
          <FieldLabel icon="wallet-outline" text="Course fee" />
          <FormField
            label="Course fee"
            placeholder={isNew ? 'Enter Course fee' : 'Course fee'}
            keyboardType="numeric"
            {...bind('price')}
          />
        </View>
        <SwitchRow
          label="Add GST"
          note="GST will be applied on top of the course price. In the case of coupons, GST will be applied on the final discounted price."
          {...pick('is_gst_needed_explicitly')}
        />
      </FormGroup>

      <FormGroup ref={at('reward')}>
        <RewardField
          cutKey="channels"
          titleFontWeight="bold"
          reward={rewardInputOf(values)}
          onChange={(reward) => change({ reward })}
        />
      </FormGroup>

      <FormGroup>
        <FaqFields
          title={isNew ? undefined : 'Frequently Asked Questions'}
          faqs={values.faqs}
          onChange={(update) => change(({ faqs }) => ({ faqs: update(faqs) }))}
          at={at}
        />
      </FormGroup>

      {uploads.running && <UploadProgressDialog progress={uploads.running.progress} cancel={uploads.running.cancel} />}
    </>
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', marginVertical: -8 },
  heading: { flex: 1, paddingTop: 8 },
});
