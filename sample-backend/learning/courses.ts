import type { CourseInput } from '../../src/api/account/courses';
import { feeOf } from '../../src/screens/learning/course/coursePrices';
import type { AccountAnswers, Call } from '../answer';
import { refuse } from '../chat/store';
import { newCode, storedReward } from '../offerings/editors';
import { couponFor, listedOffers } from '../offerings/offers';
import { asOwner, isCreator } from '../offerings/sales';
import { checkoutPage } from '../pages';
import { fileOf, keep, secondsOf } from '../uploads';
import { cohortCouponOf } from './cohortRecords';
import { checkDeviceLimit, courseByCode, courseById, courseReply, type KeptCourse, keptCourse } from './courseRecords';

/** The response to a video with this file name has no picture. */
export const WITHOUT_PICTURE = 'no-picture.mp4';

function read(course: KeptCourse, { state, member }: Call) {
  checkDeviceLimit(state, course.deviceLimit);
  return courseReply(state, course, member());
}

const setStatus =
  (c_status: KeptCourse['c_status']) =>
  ({ courseID }: { courseID: string }, call: Call) => {
    courseById(asOwner(call), courseID).c_status = c_status;
    return {};
  };

const stored = (id: string, input: CourseInput) => ({
  ...input,
  introUrl: { ...input.introUrl, is_editable: true },
  lessons: input.lessons.map(({ lessonId = `${id}-${newCode()}`, ...lesson }) => ({
    ...lesson,
    lessonId,
    is_editable: true,
  })),
  affiliateData: storedReward(id, 'courses', input.affiliateData, [input.price]),
});

export const courseAnswers: AccountAnswers = {
  getCourseFromIdv2: ({ courseId }, call) => read(courseById(call.state, courseId), call),
  getCourseFromRefcodev2: ({ refCode }, call) => read(courseByCode(call.state, refCode), call),
  getCourseFromId({ courseID }, { state, member }) {
    // Only the coupon dashboard reads this, and for cohorts too.
    const { title } = state.cohorts.find(({ _id }) => _id === courseID) ?? courseById(state, courseID);
    return { _id: courseID, title, offer_obj: listedOffers(state, courseID, isCreator(state, member())) };
  },
  verifyCourseoffer: ({ channelID, offer }, { state }) => ({
    data:
      cohortCouponOf(state, channelID, offer) ??
      couponFor(state, channelID, offer) ??
      refuse(404, 'There is no such coupon.'),
  }),
  stopSellingCourse: setStatus('SoldOut'),
  resumeSellingCourse: setStatus('PublishedAndSelling'),

  createCourseV2(input, call) {
    const code = newCode();
    const course = keptCourse(code, stored(`course-${code}`, input));
    asOwner(call).courses.unshift(course);
    return { courseId: course._id, is_redirection_needed_on_package_crud_page: false };
  },

  updateCoursev2({ courseId, expire_in_days, ...input }, call) {
    const course = courseById(asOwner(call), courseId);
    if (course.modules) refuse(400, "A course with modules can't be edited in the app.");
    Object.assign(course, stored(courseId, input), { expire_in_days: expire_in_days ?? -1 });
    return {};
  },

  uploadCourseFile: (form, call) => ({ videourl: keep(form, call) }),

  async uploadCourseVideo(form, call) {
    const file = fileOf(form);
    return {
      videourl: keep(form, call),
      imageUrl: file.name === WITHOUT_PICTURE ? undefined : '/media/poster.jpg',
      // A fragmented MP4 has no duration in its header.
      duration: secondsOf(Buffer.from(await file.arrayBuffer())) || 60,
    };
  },
};

export const courseCheckout = checkoutPage(({ state, member, url: { pathname, searchParams: query } }) => {
  const course = courseByCode(state, pathname.split('/').at(-1)!);
  return {
    title: course.title,
    price: feeOf(course, couponFor(state, course._id, query.get('code'))).payable,
    complete: () => (course.buyers[member().id] = Date.now()),
  };
});
