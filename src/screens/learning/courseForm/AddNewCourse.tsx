import { View } from 'react-native';

import { accountApi, asPromise, requireRecord } from '@/api';
import { FormScreen } from '@/components/forms/FormScreen';
import { useLeaveQuestion } from '@/components/forms/LeaveGuard';
import { useForm } from '@/components/forms/useForm';
import { offeringTypes } from '@/config/app';
import { palette } from '@/config/palette';
import { ActionButton } from '@/features/selling/ActionButton';
import { packageStep } from '@/features/selling/nextStep';
import { target } from '@/navigation/rootNavigation';

import { validateCourse } from './checks';
import { CourseFields } from './CourseFields';
import { createBody, emptyForm } from './courseForm';
import { LeaveDialog } from './LeaveDialog';

export default function AddNewCourse() {
  const form = useForm({
    subject: 'Course',
    id: undefined,
    canWait: true,
    load: () => emptyForm,
    check: (values) => validateCourse(values, true),
    send: async (values) => requireRecord(await asPromise(accountApi.createCourseV2, createBody(values)), 'courseId'),
    done({ courseId, is_redirection_needed_on_package_crud_page }) {
      const packages = packageStep(is_redirection_needed_on_package_crud_page, {
        offeringType: offeringTypes.COURSE,
        offeringId: courseId!,
        msg: 'Course Created Successfully',
      });
      return {
        message: 'New course created Successfully',
        next: packages ?? target('CoursePreview', { _id: courseId }),
      };
    },
  });
  const { values } = form;
  const question = useLeaveQuestion();

  /** Keeps the typed language and the reward. */
  function reset() {
    form.restart({ ...emptyForm, otherLanguage: values.otherLanguage });
    form.change({ reward: values.reward });
  }

  return (
    <FormScreen title="New Course" form={form}>
      <CourseFields
        isNew
        form={form}
        action={
          form.isRestored && (
            <View>
              <ActionButton icon="refresh" label="Reset" color={palette.danger} onPress={reset} />
            </View>
          )
        }
      />
      {question && <LeaveDialog onStay={question.stay} onDiscard={question.leave} onKeep={question.keep} />}
    </FormScreen>
  );
}
