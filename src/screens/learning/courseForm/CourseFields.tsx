import type { Dispatch, ReactNode, SetStateAction } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Dropdown } from '@/components/forms/Dropdown';
import { EntryList } from '@/components/forms/EntryList';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { RadioButton } from '@/components/forms/RadioButton';
import { SwitchRow } from '@/components/forms/SwitchRow';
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

const ValidityFields = ({ validity, onChange }: { validity: Validity; onChange: (validity: Validity) => void }) => (
  <FormGroup>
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
        value={validity.days}
        onChangeText={(text) => onChange({ ...validity, days: cleanDays(text) })}
      />
    )}
  </FormGroup>
);

type Props = {
  form: CourseForm;
  setForm: Dispatch<SetStateAction<CourseForm>>;
  isNew: boolean;
  /** Called when a draft should be saved: on blur, on the GST switch and after an upload. */
  onSettled?: () => void;
  /** Rendered beside the first heading. */
  action?: ReactNode;
};

/** The fields of a new or an existing course. */
export function CourseFields({ form, setForm, isNew, onSettled, action }: Props) {
  const set = (changes: Partial<CourseForm>) => setForm((old) => ({ ...old, ...changes }));
  const uploads = useCourseUploads(isNew, (change) => {
    setForm(change);
    onSettled?.();
  });
  const typed = (field: 'title' | 'description' | 'otherLanguage' | 'price') => ({
    value: form[field],
    onChangeText: (text: string) => set({ [field]: text }),
    onBlur: onSettled,
  });
  const isEditable = (lesson: FormLesson) => isNew || !!lesson.is_editable;
  const nextKey = Math.max(-1, ...form.lessons.map(({ key }) => key)) + 1;

  return (
    <>
      <View style={styles.head}>
        <View style={styles.heading}>
          <FieldLabel icon="school-outline" text="Add course details" />
        </View>
        {action}
      </View>
      <IntroTile
        intro={form.introUrl}
        onTrailer={uploads.uploadTrailer}
        onCover={uploads.uploadCover}
        onRemove={() => set({ introUrl: emptyIntro })}
      />
      <FormField label="Course title" multiline={!isNew} startsShort {...typed('title')} />
      <FormField label="Description" multiline {...typed('description')} />

      <FormGroup>
        <Radios
          icon="language-outline"
          title="Course language"
          options={['English', 'Hindi', 'other']}
          value={form.language}
          onChange={(language) => set({ language })}
        />
        {form.language === 'other' && <FormField label="Enter Language" {...typed('otherLanguage')} />}
      </FormGroup>

      <FormGroup>
        <Radios
          icon="desktop-outline"
          title="Course availability on desktop"
          options={['Yes', 'No']}
          value={form.is_content_visible_on_web}
          onChange={(is_content_visible_on_web) => set({ is_content_visible_on_web })}
        />
      </FormGroup>

      <FormGroup>
        <EntryList<FormLesson>
          title="Upload course lessons"
          icon="cloud-upload-outline"
          noun="Lesson"
          addLabel="Add more lesson"
          blank={{ ...blankLesson, ...(!isNew && { is_editable: true }), key: nextKey }}
          entries={form.lessons}
          max={MAX_LESSONS}
          canDelete={isEditable}
          onChange={(update) => setForm((old) => ({ ...old, lessons: update(old.lessons) }))}
        >
          {(lesson, replace, name) => (
            <>
              <FormField
                label={`Title of ${name}`}
                placeholder="Lesson title"
                value={lesson.title ?? ''}
                onChangeText={(title) => replace({ ...lesson, title })}
                onBlur={onSettled}
              />
              <FormField
                label={`Description of ${name}`}
                placeholder="Lesson description"
                multiline
                value={lesson.description ?? ''}
                onChangeText={(description) => replace({ ...lesson, description })}
                onBlur={onSettled}
              />
              <LessonTiles
                lesson={lesson}
                name={name}
                isProcessing={!isEditable(lesson)}
                onChange={replace}
                onVideo={() => uploads.uploadLessonVideo(lesson.key)}
                onFile={() => uploads.uploadLessonFile(lesson.key)}
              />
            </>
          )}
        </EntryList>
      </FormGroup>

      {form.validity && <ValidityFields validity={form.validity} onChange={(validity) => set({ validity })} />}

      <FormGroup>
        <View>
          <FieldLabel icon="wallet-outline" text="Course fee" />
          <FormField
            label="Course fee"
            placeholder={isNew ? 'Enter Course fee' : 'Course fee'}
            keyboardType="numeric"
            {...typed('price')}
          />
        </View>
        <SwitchRow
          label="Add GST"
          note="GST will be applied on top of the course price. In the case of coupons, GST will be applied on the final discounted price."
          value={form.is_gst_needed_explicitly}
          onChange={(is_gst_needed_explicitly) => {
            set({ is_gst_needed_explicitly });
            onSettled?.();
          }}
        />
      </FormGroup>

      <FormGroup>
        <RewardField
          cutKey="channels"
          titleFontWeight="bold"
          reward={rewardInputOf(form)}
          onChange={(reward) => set({ reward })}
        />
      </FormGroup>

      <FormGroup>
        <FaqFields
          title={isNew ? undefined : 'Frequently Asked Questions'}
          faqs={form.faqs}
          onChange={(update) => setForm((old) => ({ ...old, faqs: update(old.faqs) }))}
          onBlur={onSettled}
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
