/*
 * Builds three sample cohorts with their modules, lessons, coupons and buyers, then adds some
 * learner progress and handed-in work for one of them. Small builders shape lessons without an id,
 * moduleOf numbers them by position, and keptCohort puts the shared defaults around the modules.
 * Everything is built inside functions because the dates are relative to the moment of the call,
 * and because a checkout later writes into the buyers of the cohort it finds. seedCohortWork looks
 * its cohort up in the state, so the cohorts must be there before it runs.
 */
import dayjs from 'dayjs';

import type { PublicOffer } from '../../src/api/community/cohorts';
import { cast } from '../account/cast';
import { withCrowd } from '../account/crowd';
import { cover, type Subject } from '../pictures';
import type { State } from '../state';
import { msDaysAgo } from '../time';
import {
  cohortByCode,
  type CohortPurchase,
  type KeptCohort,
  type KeptCohortLesson,
  type KeptCohortModule,
  lessonsOfCohort,
} from './cohortRecords';

/**
 * The video lessons and intro videos share this one clip. Their durations are typed in separately,
 * so they differ while the clip stays the same.
 */
const VIDEO = '/media/video.mp4';
/**
 * Shared by document lessons, assignment handouts, resources and the submissions seeded below, so
 * only the file names tell them apart.
 */
const PDF = '/media/document.pdf';

/**
 * Gives 19:00 local time, `days` days from today, in milliseconds. startOf('hour') clears the
 * minutes and seconds that are left over from now: called on 3 May at 10:42, eveningIn(2) is 5
 * May, 19:00:00.000.
 */
const eveningIn = (days: number) => dayjs().add(days, 'day').hour(19).startOf('hour').valueOf();

/**
 * A lesson before it has a place in a module. The id is left out because moduleOf derives it from
 * the position in the list.
 */
type Lesson = Omit<KeptCohortLesson, '_id'>;

/**
 * `more` is spread last, so it can add fields such as resources or the message of a recorded
 * class, and would also win over the fields set here.
 */
const video = (title: string, description: string, picture: Subject, duration: number, more?: Lesson): Lesson => ({
  type: 'VIDEO',
  title,
  description,
  video_obj: { video_url: VIDEO, thumbnail: cover(picture), duration, subtitles: [] },
  ...more,
});

/**
 * The description is the whole body of a text lesson, which is why paragraph breaks are written
 * into it as "\n\n".
 */
const text = (title: string, description: string): Lesson => ({ type: 'TEXT', title, description });

const pdf = (title: string, description: string, document_name: string): Lesson => ({
  type: 'DOCUMENT',
  title,
  description,
  document_obj: { document_url: PDF, document_name, is_document_downloadable: true },
});

/**
 * The file here is the handout that comes with the task. What a member hands in is kept apart from
 * the lesson, in state.cohortWork under the member's id and the lesson's id.
 */
const assignment = (title: string, description: string, file_name: string): Lesson => ({
  type: 'ASSIGNMENT',
  title,
  description,
  assignment_obj: { file_url: PDF, file_name },
});

/**
 * Takes the class object as it is, since the classes differ in what they carry: some have only a
 * start time, others a join link or a third-party link. A class that is already over is seeded
 * with `video` and a live_class_object instead.
 */
const liveClass = (title: string, description: string, live_class_obj: Lesson['live_class_obj']): Lesson => ({
  type: 'LIVE_CLASS',
  title,
  description,
  live_class_obj,
});

/** Each row is a question, the position of its right option, and its options. */
const quiz = (title: string, description: string, rows: [string, number, ...string[]][]): Lesson => ({
  type: 'QUIZ',
  title,
  description,
  questions: rows.map(([question, right, ...options], index) => ({
    _id: `question-${index + 1}`,
    question,
    options,
    correct_answer: options[right]!,
  })),
});

/**
 * The file name doubles as the id, so two resources of one lesson need different names.
 */
const resource = (file_name: string, file_size: number) => ({
  _id: file_name,
  file_name,
  file_size,
  file_url: PDF,
  type: 'document',
});

/** Lesson ids are the module's id, "-" and the lesson's number. */
const moduleOf = (
  _id: string,
  title: string,
  lessons: Lesson[],
  more?: Partial<KeptCohortModule>,
): KeptCohortModule => ({
  _id,
  title,
  unlock_type: 'immediately',
  show_curriculum_type: 'show_content_details',
  contents: lessons.map((lesson, index) => ({ ...lesson, _id: `${_id}-${index + 1}` })),
  ...more,
});

/**
 * Meant to be spread into the `more` of moduleOf, where it replaces the default 'immediately'.
 * Here unlock_after is a number of days, while the 'by_date' module further down puts a timestamp
 * in the same field. `as const` keeps 'by_days' a literal type instead of widening it to string.
 */
const afterDays = (unlock_after: number) => ({ unlock_type: 'by_days', unlock_after, show_unlock_time: true }) as const;

/**
 * The id comes from the code alone, without the cohort, so a code used in two cohorts would give
 * two coupons the same id. `more` holds either a percentage or a flat amount, and a plan_id if the
 * coupon is for a single instalment.
 */
const coupon = (code: string, type: PublicOffer['type'], more: Partial<KeptCohort['coupons'][number]>) => ({
  _id: `offer-${code}`,
  code,
  type,
  ...more,
});

/** Bought in instalments, of which only the first is paid. */
const firstPaid = (code: string, days: number): CohortPurchase => ({
  at: msDaysAgo(days),
  paidPlans: { [`${code}-plan-1`]: msDaysAgo(days) },
});

/** A cohort on sale. Its id is "cohort-" and its link code. */
const keptCohort = (code: string, more: Partial<KeptCohort>): KeptCohort => ({
  _id: `cohort-${code}`,
  c_url_identifier: code,
  title: '',
  language: 'English',
  price: 0,
  currency: 'INR',
  c_published_flag: true,
  c_status: 'PublishedAndSelling',
  is_course_ready_to_sell: true,
  discussion_forum_enabled: true,
  all_lessons_docs: false,
  modules: [],
  coupons: [],
  buyers: {},
  ...more,
});

/**
 * The richest sample: 4 + 4 + 3 + 1 = 12 lessons, and modules that open at once, after some days
 * or on a date. Its named buyers cover a lapsed instalment plan, a purchase in full (`at` without
 * paidPlans) and two plans with one payment made 32 and 27.75 days ago. Lesson order matters,
 * because seedCohortWork refers to the quiz as picking-ideas-4 and to the assignments as
 * picking-reading-2 and picking-reading-3; a lesson inserted before them would shift those ids.
 */
const stockPicking = () =>
  keptCohort('stock-picking', {
    title: 'Stock picking, together',
    description:
      'Six weeks, one company each, and a group that checks your reasoning. You learn to screen, read and value a ' +
      'business, hand in your own one-page thesis and defend it in a live class. Plan on three hours a week.',
    introUrl: { type: 'intro_video', url: VIDEO, imageUrl: cover('students'), duration: 42 },
    price: 999,
    list_price: 2999,
    is_gst_needed_explicitly: true,
    instalments: { count: 3, price: 400 },
    is_drip_on: true,
    is_certificate_added: true,
    get_certificate_percent: 75,
    coupons: [
      coupon('SAVE10', 'ZoveCourseOffer', { discount_percentage: 10 }),
      coupon('EARLY75', 'ZoveCourseOffer', { discounted_price: 75 }),
      coupon('FRIEND5', 'ZoveCourseOffer', { discount_percentage: 5 }),
      coupon('50%OFF', 'ZoveCourseOffer', { discount_percentage: 50, isPrivate: true }),
      coupon('EASY5', 'InstallmentOffer', { discount_percentage: 5 }),
      coupon('ONTIME', 'InstallmentOffer', { discounted_price: 40, plan_id: 'stock-picking-plan-2' }),
    ],
    buyers: withCrowd(
      {
        [cast.tara]: { ...firstPaid('stock-picking', 70), isLapsed: true },
        [cast.leela]: { at: msDaysAgo(48) },
        [cast.meera]: firstPaid('stock-picking', 32),
        [cast.kabir]: firstPaid('stock-picking', 27.75),
      },
      { at: msDaysAgo(90) },
    ),
    modules: [
      moduleOf(
        'picking-ideas',
        'Finding ideas',
        [
          video('How this cohort works', 'The weekly rhythm, and how to get the most out of the group.', 'talk', 412, {
            resources: [resource('Six-week plan.pdf', 348_000), resource('Watchlist.xlsx', 1_420_000)],
          }),
          text(
            'Your circle of competence',
            'Write down ten companies whose products you paid for this month. Cross out those whose way of earning ' +
              "money you can't explain to a child.\n\nWhat is left is where we start. It will be a short list, and " +
              'that is the point: you need a handful of good ideas in a decade.\n\nExamples from earlier groups: ' +
              'https://community.example/circles',
          ),
          {
            type: 'AUDIO',
            title: 'A walk through the supermarket',
            description: 'Take this one outside: what the shelves tell you before the annual report does.',
            audio_obj: { audio_url: '/media/sound.mp3', duration: 15 },
            author: { name: 'Ishaan' },
          },
          quiz('Check your basics', 'Three questions on the first week. You have one attempt.', [
            [
              'What do you own when you buy a share?',
              1,
              'A loan to the company',
              'A part of the business',
              'A fixed yearly payment',
            ],
            ['A share costs ₹600 and earns ₹30 a year. What is its P/E?', 2, '5', '18', '20', '30'],
            [
              'Which is the best sign of pricing power?',
              0,
              'Steady margins as costs rise',
              'A rising share price',
              'Many new shops',
            ],
          ]),
        ],
        { description: 'Where good ideas come from, and how to throw most of them away quickly.' },
      ),
      moduleOf(
        'picking-reading',
        'Reading the business',
        [
          pdf('The twenty questions', 'Keep this beside you while you read a report.', 'Twenty questions.pdf'),
          assignment(
            'Summarise an annual report',
            'One page: what it sells, to whom, and what could go wrong.',
            'Summary template.pdf',
          ),
          assignment(
            'Compare two rivals',
            'Fill in five years for both, then say which you would own.',
            'Rivals worksheet.pdf',
          ),
          liveClass('Live: your summaries, reviewed', 'Bring your page. We go through five of them on screen.', {
            start_datetime: eveningIn(2),
          }),
        ],
        { description: 'An annual report in an hour, without skipping what matters.', ...afterDays(3) },
      ),
      moduleOf(
        'picking-value',
        'What is it worth?',
        [
          video('Valuing on a napkin', 'The recording of our class on rough, honest estimates.', 'coffee', 3920, {
            live_class_object: { post_message: 'Thank you all for staying late. Redo the sums for your own company.' },
          }),
          video('The margin of safety', 'How wrong can you be and still do well?', 'insurance', 734),
          liveClass('Live: defend your thesis', 'Five minutes each, then questions from the group.', {
            start_datetime: eveningIn(9),
            join_url: 'https://meet.example/thesis?seat=14',
            start_url: 'https://meet.example/thesis?host=1',
          }),
        ],
        afterDays(35),
      ),
      moduleOf(
        'picking-reunion',
        'The reunion',
        [text('Three months later', 'Reread your thesis. What held, and what surprised you?')],
        {
          unlock_type: 'by_date',
          unlock_after: eveningIn(60),
          show_unlock_time: true,
          show_curriculum_type: 'show_module_details',
        },
      ),
    ],
  });

/**
 * Neither module passes an unlock rule, so both keep moduleOf's 'immediately'. With deviceLimit 2,
 * fetchCohort answers 403 once three logins are active. LAST25 is tied to the third instalment
 * only: 25 percent off 200 leaves 150, and the other two stay at 200.
 */
const taxSeason = () =>
  keptCohort('tax-season', {
    title: 'File your own tax return',
    description: 'We collect the papers, choose a regime and file side by side, well before the last day.',
    language: 'Hindi',
    introUrl: { type: 'intro_cover', imageUrl: cover('taxes') },
    price: 549,
    instalments: { count: 3, price: 200 },
    deviceLimit: 2,
    coupons: [coupon('LAST25', 'InstallmentOffer', { discount_percentage: 25, plan_id: 'tax-season-plan-3' })],
    buyers: withCrowd({ [cast.kabir]: firstPaid('tax-season', 68) }, { at: msDaysAgo(90) }),
    modules: [
      moduleOf('tax-papers', 'The papers', [
        video('What to collect', 'Seven documents, and where each one hides.', 'taxes', 538),
        pdf('The folder checklist', 'Tick it off before the next lesson.', 'Tax folder.pdf'),
      ]),
      moduleOf('tax-filing', 'Filing', [
        video('Old regime or new?', 'Three salaries, worked out both ways.', 'bank', 861),
        liveClass('Live: we file together', 'Have your folder and your login ready.', {
          start_datetime: eveningIn(4),
          third_party_url: 'https://meet.example/filing',
        }),
      ]),
    ],
  });

/**
 * Its coupons cover the four ways a discount can work at the checkout: a percentage or a flat
 * amount, for the whole price or for instalments. FIRSTSTEP names a plan and lowers that one from
 * 999 to 799.20. STEADY names none, so its 300 is scaled to each instalment's share of the full
 * price.
 */
const retireEarly = () =>
  keptCohort('retire-early', {
    title: 'The road to retiring at fifty',
    description:
      'Work out your number, find the years you can save and write a plan that your family agrees with. ' +
      'A small group, with feedback on every plan.',
    introUrl: { type: 'intro_video', url: VIDEO, imageUrl: cover('retirement'), duration: 58 },
    price: 5499,
    list_price: 7999,
    instalments: { count: 6, price: 999 },
    is_drip_on: true,
    coupons: [
      coupon('FIFTY15', 'ZoveCourseOffer', { discount_percentage: 15 }),
      coupon('COUPLE', 'ZoveCourseOffer', { discounted_price: 500 }),
      coupon('FIRSTSTEP', 'InstallmentOffer', { discount_percentage: 20, plan_id: 'retire-early-plan-1' }),
      coupon('STEADY', 'InstallmentOffer', { discounted_price: 300 }),
    ],
    buyers: withCrowd({ [cast.leela]: { at: msDaysAgo(4) } }, { at: msDaysAgo(90) }),
    modules: [
      moduleOf('retire-number', 'Your number', [
        video('What a year of your life costs', 'Twelve statements and a highlighter.', 'cards', 655),
        text(
          'The rule of thirty',
          'Multiply a year of spending by thirty. It is a first guess, and we will refine it.',
        ),
      ]),
      moduleOf(
        'retire-plan',
        'Your plan',
        [
          video('Three buckets', 'Money for now, for soon and for much later.', 'savings', 790),
          assignment('Write your plan', 'Two pages, signed by everyone it affects.', 'Plan outline.pdf'),
        ],
        afterDays(7),
      ),
    ],
  });

/**
 * Each call builds new objects, so purchases written into one set of cohorts don't show up in the
 * next, and the dates are worked out afresh.
 */
export const sampleCohorts = () => [stockPicking(), taxSeason(), retireEarly()];

export function seedCohortWork(state: State) {
  // The lookup goes through the state, so sampleCohorts must have been stored there first.
  const lessons = lessonsOfCohort(cohortByCode(state, 'stock-picking'));
  // `??=` keeps progress that is already there, such as that from the course seed, which uses the
  // same record. `leela` is the object inside the state, so the loop below writes straight into
  // it.
  const leela = (state.lessonProgress[cast.leela] ??= {});
  // Ten of the twelve lessons is about 83 percent, above the cohort's get_certificate_percent of
  // 75, and still leaves two lessons open.
  for (const { _id } of lessons.slice(0, 10)) leela[_id] = { status: 'COMPLETED', current_progress: 0 };
  // The first lesson is a video with a duration of 412, so 160 puts this member a little over a
  // third of the way in.
  (state.lessonProgress[cast.kabir] ??= {})['picking-ideas-1'] = { status: 'IN_PROGRESS', current_progress: 160 };
  // Unlike the progress above, this replaces any work the member already had. Quiz answers are
  // stored as option texts in question order, because quizResult compares them with the text of
  // the right option. The second answer, '18', is wrong (600 / 30 = 20), so the result is 2 out of
  // 3.
  state.cohortWork[cast.leela] = {
    'picking-ideas-4': { answers: ['A part of the business', '18', 'Steady margins as costs rise'] },
    'picking-reading-2': { file: { file_name: 'Paint maker summary.pdf', file_url: PDF } },
    'picking-reading-3': { file: { file_name: 'Two biscuit makers.pdf', file_url: PDF } },
  };
}
