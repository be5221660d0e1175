// The other areas' records as list items, with what the lists filter by.
import type { CourseIntro } from '../../src/api/account/courses';
import type { OfferingListKey } from '../../src/api/community/catalog';
import type { CourseCardItem, OfferingCardItem, SpaceCardItem } from '../../src/api/records';
import type { Member } from '../account/members';
import { brand } from '../brand';
import { isPaid, type KeptChat } from '../chat/store';
import { cohortReply, hasCohort, type KeptCohort } from '../learning/cohortRecords';
import { courseReply, type KeptCourse } from '../learning/courseRecords';
import { progressOf } from '../learning/progress';
import { buysSingly } from '../network/membership';
import { recordOf } from '../offerings/chatRecords';
import { freeProductReply } from '../offerings/freeProducts';
import { isRunning } from '../offerings/groupRecords';
import { hasExpired, LOCKED_PREFIX } from '../offerings/lockedRecords';
import { packageReply, packagesHolding } from '../offerings/packageRecords';
import { OFFERING_HOST } from '../offerings/sales';
import { listedEvent, pastEvents, upcomingEvents } from '../plugins/eventRecords';
import { bookingPage } from '../services/checkout';
import type { State } from '../state';

export type Entry = {
  item: CourseCardItem & SpaceCardItem;
  isOnSale: boolean;
  isBought: boolean;
  /** For events and webinars. */
  isPast?: boolean;
};

type Lister = (state: State, viewer: Member) => Entry[];

const SELLING = 'PublishedAndSelling';
const WEBINAR_MINUTES = 90;

function linked(state: State, id: string, path: string, slug: string | undefined) {
  const packages = packagesHolding(state, id);
  return {
    id,
    _id: id,
    url_prefix: `${OFFERING_HOST}/${path}/`,
    slug,
    ship_ids: packages.map(({ id }) => id),
    ship_data: packages.map((kept) => packageReply(kept)),
  };
}

function completionOf(statuses: (string | undefined)[]): CourseCardItem {
  const countOf = (status: string) => statuses.filter((entry) => entry === status).length;
  const percent = Math.round((100 * countOf('COMPLETED')) / (statuses.length || 1));
  const hasStarted = percent > 0 || countOf('IN_PROGRESS') > 0;
  return {
    course_completion_status: percent === 100 ? 'completed' : hasStarted ? 'in_progress' : 'yet_to_start',
    course_completion_percent: percent,
  };
}

const pictureOf = (intro?: CourseIntro & { thumbnail?: string }) => intro?.imageUrl || intro?.thumbnail || undefined;

function cohortEntry(state: State, viewer: Member, kept: KeptCohort): Entry {
  const cohort = cohortReply(state, kept, viewer);
  const { title, price, list_price, language, duration, is_drip_on, is_installment_enabled, modules } = cohort;
  const isBought = hasCohort(kept, viewer.id);
  const statuses = modules.flatMap(({ contents = [] }) => contents.map(({ status }) => status));
  return {
    isOnSale: cohort.c_status === SELLING,
    isBought,
    item: {
      ...linked(state, cohort._id, 'cohort', cohort.c_url_identifier),
      ...(isBought && completionOf(statuses)),
      ...{ title, price, list_price, language, duration, is_drip_on, is_installment_enabled },
      preview_pic: pictureOf(cohort.introUrl),
      lesson_count: modules.length,
      has_module: true,
      is_free: !price,
      state: { free_for_premium_users: true },
      ignore_from_master_subscription: buysSingly(state, viewer),
      payment_mode: cohort.payment_type,
      installment_completed: cohort.installment_completed,
      default_currency: cohort.currency,
      is_certificate_added: cohort.is_certificate_added,
      coupons: kept.coupons.filter(({ isPrivate }) => !isPrivate),
    },
  };
}

function courseEntry(state: State, viewer: Member, course: KeptCourse): Entry {
  const { _id, title, price, language, introUrl, lessons, modules, buyers } = course;
  const isBought = !!buyers[viewer.id];
  const learners = state.members.filter(({ id }) => buyers[id]);
  const isPromoted = course.currency === 'INR' && price > 1000;
  return {
    isOnSale: course.c_status === SELLING,
    isBought,
    item: {
      ...linked(state, _id, 'courses', course.c_url_identifier),
      ...(isBought && completionOf(lessons.map(({ lessonId }) => progressOf(state, viewer.id, lessonId).status))),
      ...(isPromoted && { list_price: Math.round(price * 0.014) * 100 - 1, coupons: [{ discounted_price: 100 }] }),
      title,
      price,
      language,
      preview_pic: pictureOf(introUrl) ?? lessons[0]?.imageUrl ?? undefined,
      duration: courseReply(state, course, viewer).duration,
      lesson_count: modules?.length ?? lessons.length,
      modules_count: modules?.length,
      has_module: !!modules,
      has_group: !!modules,
      is_free: !price,
      state: { free_for_premium_users: true },
      use_course_v2_ui: course.use_course_v2_ui,
      ignore_from_master_subscription: course.ignore_from_master_subscription || buysSingly(state, viewer),
      linked_master_sub_url: course.packagePage,
      default_currency: course.currency,
      is_certificate_added: course.hasCertificate,
      users_profile_pic: learners.slice(0, 3).map(({ picture, firstName }) => ({ p_pic: picture, f_n: firstName })),
      purchased_users_count: learners.length,
    },
  };
}

export const webinars: Lister = (state, viewer) =>
  state.webinars.map((webinar) => ({
    isOnSale: webinar.c_status === SELLING,
    isBought: webinar.buyers.includes(viewer.id),
    isPast: Date.parse(webinar.date) + 2 * WEBINAR_MINUTES * 60_000 < Date.now(),
    item: {
      ...linked(state, webinar._id, 'webinar', webinar.c_url_identifier),
      title: webinar.title,
      preview_pic: webinar.pic,
      price: webinar.fees,
      time: webinar.date,
      duration: WEBINAR_MINUTES,
      language: 'English',
      offline_event: false,
      state: webinar.state,
      ignore_from_master_subscription: webinar.ignore_from_master_subscription || buysSingly(state, viewer),
    },
  }));

const meetings = (state: State, viewer: Member, isPast: boolean) =>
  (isPast ? pastEvents : upcomingEvents)(state).map((event): Entry => {
    const { _id, date, location, cover_image, price, registered } = event;
    return {
      isOnSale: !isPast,
      isBought: registered.includes(viewer.id),
      isPast,
      item: { ...linked(state, _id, '', ''), ...listedEvent(event), date, location, cover_image, price: Number(price) },
    };
  });

const activeAt = ({ data }: KeptChat) => data.last_message_at ?? data.created_at ?? '';

/** Most recently active first, so that a new one is among the store's first cards. */
const paidChats = ({ chat }: State) =>
  [...chat.chats.values()].filter(isPaid).sort((a, b) => activeAt(b).localeCompare(activeAt(a)));

/** By search key. */
export const listers: Record<OfferingListKey, Lister> = {
  ships: (state, viewer) =>
    state.packages.map((kept) => ({
      item: packageReply(kept, viewer),
      isOnSale: kept.is_active,
      isBought: !!kept.buyers[viewer.id],
    })),

  courses: (state, viewer) => [
    ...state.courses.map((course) => courseEntry(state, viewer, course)),
    ...state.cohorts.map((cohort) => cohortEntry(state, viewer, cohort)),
  ],

  events: (state, viewer) => [
    ...webinars(state, viewer),
    ...meetings(state, viewer, false),
    ...meetings(state, viewer, true),
  ],

  groups_channels: (state, viewer) =>
    paidChats(state).map((chat) => {
      const record = recordOf(state, chat, viewer);
      return {
        isOnSale: !!record.c_published_flag && chat.data.c_view === 'Public',
        isBought: chat.members.has(viewer.id) && chat.data.created_by_id !== viewer.id,
        item: {
          ...linked(state, record._id, '', record.c_url_identifier),
          url_prefix: record.c_url_prefix,
          name: record.c_n,
          type: chat.data.type.startsWith('Broadcast') ? 'channel' : 'group',
          preview_pic: record.c_pic,
          plans: record.c_plan_array,
        },
      };
    }),

  automation_groups: (state, viewer) =>
    state.automationGroups.map((group) => {
      const purchase = group.buyers[viewer.id];
      return {
        isOnSale: group.c_status === SELLING,
        isBought: !!purchase && isRunning(purchase),
        // The benchmark lists 2,000 groups, so only those of the requested page are built.
        get item() {
          return {
            ...linked(state, group._id, 'g', group.c_url_identifier),
            name: group.c_n,
            type: group.c_type,
            preview_pic: group.c_pic,
            plans: group.c_plan_array,
            c_g_s_flag: group.c_g_s_flag,
          };
        },
      };
    }),

  one_v_one: (state, viewer) =>
    state.services.map(({ _id, code, name, type, price, duration, is_active }, index) => ({
      isOnSale: !!is_active,
      isBought: state.bookings.some(({ serviceId, memberId }) => serviceId === _id && memberId === viewer.id),
      item: {
        ...linked(state, _id, 'ishaan/service', code),
        redirect_page: bookingPage(code, viewer) ?? `/pages/service/${code}`,
        name,
        type,
        price,
        language: 'English',
        booking: { duration, slots_left: duration && 4 + ((index * 5) % 11) },
      },
    })),

  locked_messages: (state, viewer) =>
    state.lockedMessages.map(
      ({ id, locked_message_refcode, visible_message_text, price, content, buyers, expiry, isInChat }) => ({
        isOnSale: !isInChat && !hasExpired({ expiry }),
        isBought: buyers.includes(viewer.id),
        item: {
          ...linked(state, id, '', locked_message_refcode),
          url_prefix: LOCKED_PREFIX,
          teaser_text: visible_message_text,
          price,
          attachment_count: Object.values(content).filter(Array.isArray).flat().length,
        },
      }),
    ),

  external_offerings: ({ externalOfferings }) =>
    externalOfferings.map((item) => ({ item, isOnSale: true, isBought: false })),

  free_products: (state, viewer) =>
    state.freeProducts.map((product) => ({
      item: freeProductReply(state, product),
      isOnSale: true,
      isBought: product.redeemedBy.includes(viewer.id),
    })),

  spaces: (state) =>
    state.spaces.map((space) => ({
      item: { ...linked(state, space.space_id, 'space', space.space_id), ...space, community_id: brand.community_id },
      isOnSale: true,
      isBought: false,
    })),
};

/** The feed's own copies of courses, webinars and calls, as they are now. What was taken from sale is left out. */
export function asSoldNow<T extends OfferingCardItem>(copies: T[], state: State, viewer: Member): T[] {
  const entries = [listers.courses, webinars, listers.one_v_one].flatMap((list) => list(state, viewer));
  return copies.flatMap((copy) => {
    const entry = entries.find(({ item }) => item.id === copy._id);
    if (!entry) return [copy];
    const { title, name, price } = entry.item;
    return entry.isOnSale ? [{ ...copy, title: title ?? name, price }] : [];
  });
}
