/*
 * Loads one course and shows it either as a sales page or, for courses that call for it, as a list
 * of module cards. The course is read by id or referral code through useOffering, and the record
 * then feeds usePurchase, which yields the viewer's access and the action to buy. That access
 * decides which fee block and footer appear, while the course's own flags decide the remaining
 * sections. The applied coupon is held here, since the fee block changes it while the footer and
 * the purchase use it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import type { CourseRecord } from '@/api/account/courses';
import { DeadEnd } from '@/components/DeadEnd';
import { type HeaderIcon, ScreenHeader } from '@/components/headers/ScreenHeader';
import { palette } from '@/config/palette';
import { AffiliateShare } from '@/features/selling/AffiliateShare';
import { completeFaqs, FaqList } from '@/features/selling/FaqList';
import { FoldedDescription } from '@/features/selling/FoldedDescription';
import { shareOfferingLink, withOnlyLink } from '@/features/selling/links';
import { MembershipBar } from '@/features/selling/MembershipBar';
import { useOwnerAction } from '@/features/selling/ownerActions';
import { SalesPage } from '@/features/selling/SalesPage';
import { Section } from '@/features/selling/Section';
import { useOffering, usePackageRedirect } from '@/features/selling/useOffering';
import type { ScreenProps } from '@/navigation/params';
import type { CoursePreviewParams } from '@/navigation/params/learning';
import { navigate } from '@/navigation/rootNavigation';
import { os } from '@/platform/os';
import { sendEvent } from '@/state/analytics';
import { mayOpenLesson } from '@/state/lessonProgress';
import { referralOf } from '@/state/links/referral';
import { queryKeys } from '@/state/queryKeys';
import { showSnackbar } from '@/state/snackbar';

import { CalculatorRow, Headline, Intro, SaleStatus } from './CourseHead';
import { CourseLoader } from './CourseLoader';
import { CourseModulesList } from './CourseModulesList';
import {
  editRefusal,
  hasLessonsReady,
  idOf,
  isLive,
  isOnSale,
  rewardsSharing,
  shareWords,
  showsModuleCards,
} from './courseRules';
import { LessonList } from './LessonList';
import { ManageCourse } from './ManageCourse';
import { FeeBlock, PurchaseFooter } from './Purchase';
import { courseKey, type CourseRef, readCourse } from './readCourse';
import { useDeviceLimit } from './useDeviceLimit';
import { usePurchase } from './usePurchase';

/**
 * Reads first and reports afterwards, so a failed read throws before any event is sent. Since this
 * is the function given to the query, a refetch that runs it reports again.
 */
async function readAndTrack({ _id, refCode = '' }: CourseRef) {
  const course = await readCourse({ _id, refCode });
  // Ownership is tested first, so an owner who also has the purchased flag counts as an owner.
  const event = course.isOwner
    ? 'Course Open As Course Craetor'
    : course.purchasedFlag
      ? 'Course Open after purchase'
      : 'Course Open before purchase';
  // The event names the course by whichever reference opened it: the id if there is one, otherwise
  // the referral code.
  sendEvent(event, { ...(_id ? { courseID: _id } : { refCode }), loggedIn: true, mode: 'mobile', platform: os });
  return course;
}

/**
 * editRefusal returns a message when the course may not be edited; that message is shown in place
 * of opening the editor.
 */
function edit(course: CourseRecord) {
  const refusal = editRefusal(course);
  if (refusal) showSnackbar(refusal);
  else navigate('EditCourse', { _id: idOf(course) });
}

/**
 * The header icon and the affiliate section both share through this, so they use the same link.
 */
const linkOf = (course: CourseRecord) => withOnlyLink(course, course.urlToShare);

/**
 * Both icons are in the list each time, and show decides whether they apply. Editing is for owners
 * of courses without groups; sharing needs a live course, whoever is viewing.
 */
const iconsOf = (course: CourseRecord): HeaderIcon[] => [
  {
    show: !!course.isOwner && !course.has_group,
    name: 'create-outline',
    label: 'Edit course',
    submit: () => edit(course),
  },
  {
    show: isLive(course),
    name: 'share-social-outline',
    label: 'Share course',
    // void marks the result as deliberately not awaited, as submit has no use for it.
    submit: () => void shareOfferingLink(linkOf(course), shareWords(course)),
  },
];

/**
 * Expects params with an id or a referral code, which CoursePreview checks before mounting it. The
 * hooks run ahead of the branch between the two layouts, so their order stays the same whichever
 * one is returned.
 */
function CoursePage({ params }: { params: CoursePreviewParams }) {
  const { _id, refCode, imageSrc } = params;
  // update changes the loaded record in place of a new read; the affiliate section uses it to swap
  // in the stopped programme and keep the other fields.
  const { query, update } = useOffering<CourseRecord>(courseKey(params), () => readAndTrack(params), queryKeys.course);
  useDeviceLimit(query.error, _id ? { courseId: _id } : { courseRef: refCode });

  // Undefined means no coupon. FeeBlock sets it, usePurchase takes its code, and both price
  // displays take the whole result, so the price shown and the code used come from one value.
  const [coupon, setCoupon] = useState<OfferCheckResult>();
  const { access, isGated, purchaseCourse } = usePurchase(query.data, coupon?.code);
  // While the redirect applies, the record is withheld from the page, which then has no course to
  // draw, though usePurchase still gets the real data. A redirect is asked for only when there is
  // something to buy and the course isn't gated.
  const shown = usePackageRedirect(params, !!purchaseCourse && !isGated) ? undefined : query.data;
  // An owner action gets the query's refetch, so the page can catch up with what the action
  // changed.
  const [isBusy, perform] = useOwnerAction(query.refetch);

  // Called with a loaded course. A title or description in the params wins over the record's; an
  // empty one falls through to the record. An owner sees the fee block without having to buy,
  // unless the course is gated.
  function renderBody(course: CourseRecord) {
    const description = params.description || course.description;
    const faqs = completeFaqs(course.faqs);
    return (
      <>
        <Intro course={course} imageSrc={imageSrc} />
        <Headline course={course} title={params.title || course.title} />
        {!course.purchasedFlag && <SaleStatus course={course} />}
        {course.isOwner && isLive(course) && (
          <ManageCourse
            course={course}
            isGated={isGated}
            perform={perform}
            onAffiliateStopped={(affiliateData) => update((old) => ({ ...old, affiliateData }))}
          />
        )}
        {(access === 'buy' || (course.isOwner && !isGated)) && (
          <FeeBlock course={course} coupon={coupon} onCoupon={setCoupon} />
        )}
        {description ? (
          <Section icon="information-circle" title="About this course">
            <FoldedDescription text={description} />
          </Section>
        ) : null}
        {course.show_calculator && mayOpenLesson(course) && <CalculatorRow />}
        {hasLessonsReady(course) && <LessonList course={course} imageSrc={imageSrc} onPurchase={purchaseCourse} />}
        {rewardsSharing(course) && !isGated && (
          <Section>
            <AffiliateShare record={linkOf(course)} words={shareWords(course)} />
          </Section>
        )}
        {faqs.length > 0 && (
          <Section icon="help-circle" title="Frequently asked questions">
            <FaqList faqs={faqs} />
          </Section>
        )}
      </>
    );
  }

  // Open access needs no footer, buy shows the price, and whatever remains goes to the membership.
  // The caller asks for a footer only while the course is on sale, so a stopped course shows none
  // even where access is buy.
  function footerOf(course: CourseRecord) {
    if (access === 'open') return null;
    if (access === 'buy') return <PurchaseFooter course={course} coupon={coupon} onPress={purchaseCourse} />;
    return <MembershipBar onPress={purchaseCourse} />;
  }

  // Only a course with groups gets a title in the header; other courses show theirs in the body
  // through Headline.
  const title = shown?.has_group ? params.title || shown.title : undefined;
  const icons = shown ? iconsOf(shown) : [];
  // Takes the place of the whole sales page, so fee, footer and owner tools don't appear here. The
  // referral is added to the source so that it isn't lost when a module opens.
  if (shown && showsModuleCards(shown)) {
    return (
      <View style={styles.modules}>
        <ScreenHeader title={title} extraCustomIcons={icons} />
        <CourseModulesList course={shown} source={{ _id, refCode, ...referralOf(params) }} refetch={query.refetch} />
      </View>
    );
  }
  return (
    <SalesPage
      query={{ ...query, data: shown }}
      title={title}
      icons={icons}
      loading={<CourseLoader />}
      isBusy={isBusy}
      footer={shown && isOnSale(shown) && footerOf(shown)}
    >
      {renderBody}
    </SalesPage>
  );
}

/** Keyed by the course, so that no coupon or open row carries over when a link opens another one on this screen. */
export default function CoursePreview({ route: { params = {} } }: ScreenProps<'CoursePreview'>) {
  // The id takes precedence when both are given. With neither there is nothing to read, so
  // CoursePage isn't mounted and no request starts.
  const key = params._id || params.refCode;
  return key ? <CoursePage key={key} params={params} /> : <DeadEnd text="Unable to get course details!" />;
}

const styles = StyleSheet.create({ modules: { flex: 1, backgroundColor: palette.blueBackground } });
