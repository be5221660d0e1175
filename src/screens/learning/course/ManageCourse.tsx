/*
 * Gives the owner of a course the controls for its sale. Each control is described as an action
 * object built on the shared course defaults, and the perform function from the parent runs it.
 * The course's own state picks between stopping and resuming, so the two are never offered
 * together.
 */
import { accountApi, asPromise } from '@/api';
import type { CourseRecord } from '@/api/account/courses';
import type { AffiliateData } from '@/api/records';
import { type OwnerAction, resumeSelling, stopAffiliate, stopSelling } from '@/features/selling/ownerActions';
import { ManageAffiliate, OwnerActionButton } from '@/features/selling/OwnerButtons';
import { Section } from '@/features/selling/Section';

import { idOf, isOnSale } from './courseRules';
import { DashboardButtons } from './DashboardButtons';

/**
 * question comes after the spread so that it replaces the shared wording; placed before it, a
 * question in the defaults would win.
 */
const stop = (courseID: string): OwnerAction => ({
  ...stopSelling('course', {
    // Wrapped in a function, so that building the action on a render sends nothing.
    request: () => asPromise(accountApi.stopSellingCourse, { courseID }),
    done: 'Stopped selling for this course!',
  }),
  question: 'Are you sure you want to stop selling this course?',
});

/**
 * The counterpart of stop, which also replaces the button text of the action.
 */
const resume = (courseID: string): OwnerAction => ({
  ...resumeSelling('course', {
    request: () => asPromise(accountApi.resumeSellingCourse, { courseID }),
    done: 'Started selling for this course!',
  }),
  question: 'Are you sure you want to resume selling this course?',
  button: 'START SELLING',
});

type Props = {
  course: CourseRecord;
  /** Sold only through the master subscription. */
  isGated: boolean;
  /**
   * Receives the whole action, not just its request, since the question and the closing message
   * belong to it.
   */
  perform: (action: OwnerAction) => void;
  /**
   * Receives the programme as it stands after stopping, so that the parent can put it into the
   * loaded course.
   */
  onAffiliateStopped: (programme: AffiliateData) => void;
};

/**
 * For a gated course the dashboards and the affiliate controls disappear, but stopping and
 * resuming the sale remain. The affiliate section also needs an active programme.
 */
export function ManageCourse({ course, isGated, perform, onAffiliateStopped }: Props) {
  const id = idOf(course);
  const programme = course.affiliateData;
  return (
    <>
      <Section icon="settings" title="Manage">
        {!isGated && <DashboardButtons id={id} price={course.price} />}
        {isOnSale(course) ? (
          <OwnerActionButton action={stop(id)} perform={perform} />
        ) : (
          <OwnerActionButton action={resume(id)} label="RESUME SELLING" perform={perform} />
        )}
      </Section>
      {programme?.isActive && !isGated && (
        <ManageAffiliate
          perform={perform}
          action={{
            ...stopAffiliate('course', programme, onAffiliateStopped),
            question: 'Are you sure you want to stop affiliate for this group?',
          }}
        />
      )}
    </>
  );
}
