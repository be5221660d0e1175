/*
 * Builds six sample recorded courses and marks how far two members have got in some of them.
 * Lessons are written as short rows; `lessons` turns rows into full lessons with ids, and
 * `grouped` does the same for courses split into modules, returning the modules and one flat
 * lesson list side by side. keptCourse supplies the defaults that a course doesn't set.
 * seedCourseProgress counts through the flat list with `watch`, so the courses must be in the
 * state before it runs, and reordering rows changes which lessons count as finished.
 */
import { cast } from '../account/cast';
import { withCrowd } from '../account/crowd';
import { affiliateProgramme } from '../offerings/sales';
import { cover, type Subject } from '../pictures';
import type { State } from '../state';
import { msDaysAgo } from '../time';
import { courseById, keptCourse, type KeptLesson, type KeptModule } from './courseRecords';

/**
 * Used for each lesson unless its row overrides videoUrl, and for the trailers. Lesson durations
 * are computed from the texts, not taken from the clip.
 */
const VIDEO = '/media/video.mp4';

/**
 * Returns the two attachment fields of a lesson, ready to be the last entry of a row or to be
 * spread into a larger one. The PDF is the same each time; only the name changes.
 */
const file = (fileName: string) => ({ fileUrl: '/media/document.pdf', fileName });

/**
 * `as const` keeps 'intro_video' a literal type, which a plain object would widen to string.
 * Courses without a trailer write an 'intro_cover' object by hand instead.
 */
const trailer = (subject: Subject, duration: number) =>
  ({ type: 'intro_video', url: VIDEO, imageUrl: cover(subject), duration, is_editable: true }) as const;

/**
 * One lesson in short form. Title and description also decide its duration, 360 plus a remainder
 * below 600, so it is the same on each run but changes when the text is edited. 'Time decay' and
 * its description have 10 + 34 = 44 characters: 44 × 37 = 1628, the remainder by 600 is 428, and
 * the duration is 788. Fields in `more` are applied last and win over the computed ones.
 */
type Row = [title: string, description: string, picture: Subject, more?: Partial<KeptLesson>];

/** Lesson ids are the prefix, "-" and the lesson's number. */
const lessons = (prefix: string, rows: Row[]): KeptLesson[] =>
  rows.map(([title, description, picture, more], index) => ({
    lessonId: `${prefix}-${index + 1}`,
    title,
    description,
    videoUrl: VIDEO,
    imageUrl: cover(picture),
    duration: 360 + (((title.length + description.length) * 37) % 600),
    is_editable: true,
    ...more,
  }));

/**
 * Its result is spread into keptCourse and fills both `modules` and `lessons`. The module id
 * serves as the lesson prefix, so numbering restarts in each module (options-prices-2), and as the
 * group_id by which courseReply sorts the lessons back into modules. `rows` is taken out because a
 * kept module has no such field. The flat list follows the order of the modules, which `watch`
 * relies on.
 */
function grouped(modules: (KeptModule & { rows: Row[] })[]) {
  return {
    modules: modules.map(({ rows, ...module }) => module),
    lessons: modules.flatMap(({ id, rows }) => lessons(id, rows).map((lesson) => ({ ...lesson, group_id: id }))),
  };
}

/**
 * Four modules of six lessons, 24 in all. The first argument of affiliateProgramme is the id that
 * keptCourse derives from the code, and the price is written out a second time there, so a change
 * to either has to be made in both places. With 365 days of access, a purchase from 40 days ago
 * has 325 left.
 */
const options = () =>
  keptCourse('options', {
    title: 'Options from the ground up',
    description:
      'Calls, puts and spreads, explained with trades small enough to get wrong. You start with what a contract is and ' +
      'end with a written plan that says how much you may lose in a month. No formulas beyond school arithmetic.',
    price: 4999,
    expire_in_days: 365,
    introUrl: trailer('markets', 94),
    show_calculator: true,
    affiliateData: affiliateProgramme('course-options', 'courses', 4999, 15),
    faqs: [
      { que: 'Do I need a trading account?', ans: 'Not for the first three modules. The exercises are on paper.' },
      { que: 'Will I get trade tips?', ans: 'No. You learn to judge a trade yourself.' },
    ],
    buyers: withCrowd({ [cast.kabir]: msDaysAgo(40), [cast.leela]: msDaysAgo(21) }, msDaysAgo(90)),
    ...grouped([
      {
        id: 'options-contracts',
        group_name: 'The contract',
        rows: [
          ['A right, not a duty', 'What you buy when you buy an option.', 'talk', file('Glossary.pdf')],
          ['Calls', 'Paying a little today for a price next month.', 'growth'],
          ['Puts', 'Insurance for shares that you own.', 'insurance'],
          ['Strike and expiry', 'The two numbers that name a contract.', 'markets'],
          ['Lots and margins', 'Why one contract is bigger than it looks.', 'bank'],
          ['The option chain', 'Finding your way through the table.', 'reading'],
        ],
      },
      {
        id: 'options-prices',
        group_name: 'What moves the price',
        rows: [
          ['Intrinsic value', 'What the contract is worth if it ends now.', 'gold'],
          ['Time decay', 'Why waiting costs the buyer money.', 'retirement'],
          ['Volatility', 'The price of not knowing.', 'crypto'],
          ['Delta', 'How far the option follows the share.', 'growth'],
          ['Results week', 'Right about the direction, and still losing.', 'live'],
          ['Pricing by hand', 'Three contracts, worked on paper.', 'students', file('Pricing exercises.pdf')],
        ],
      },
      {
        id: 'options-strategies',
        group_name: 'Strategies with a floor',
        rows: [
          ['The covered call', 'Rent from shares you would keep anyway.', 'property'],
          ['The protective put', 'What a year of protection really costs.', 'insurance'],
          ['Bull spreads', 'A cheaper bet with a ceiling.', 'growth'],
          ['Bear spreads', 'The same idea on the way down.', 'markets'],
          ['The collar', 'Letting the call pay for the put.', 'funds'],
          ['The iron condor', 'Earning from a quiet month.', 'trail'],
        ],
      },
      {
        id: 'options-plan',
        group_name: 'Your trading plan',
        rows: [
          ['Position size', 'Start from the loss you can bear.', 'savings'],
          ['Placing the order', 'Limits, spreads and slippage.', 'cards'],
          ['Getting out', 'Decide the exit before the entry.', 'trail'],
          ['Costs and taxes', 'What is left after everyone is paid.', 'taxes'],
          ['The journal', 'Five lines after every trade.', 'reading'],
          ['Your first month', 'A plan on a single page.', 'coffee', file('Trading plan.pdf')],
        ],
      },
    ]),
  });

/**
 * Has lessons but no modules, so courseReply returns the five lessons as a flat list with
 * has_group false. Their prefix is 'portfolio', not the course code, which gives ids such as
 * portfolio-2.
 */
const firstPortfolio = () =>
  keptCourse('first-portfolio', {
    title: 'Your first portfolio in five steps',
    description:
      'From a salary account to a portfolio that runs by itself, in one afternoon. We set a safety net, choose two ' +
      'funds, automate the monthly transfer and agree on the one day a year when you are allowed to change anything.',
    price: 999,
    is_gst_needed_explicitly: true,
    expire_in_days: 365,
    introUrl: trailer('growth', 60),
    affiliateData: affiliateProgramme('course-first-portfolio', 'courses', 999, 10),
    faqs: [
      { que: 'How much money do I need to start?', ans: '₹500 a month is enough for everything shown here.' },
      { que: 'Can I watch on a laptop?', ans: 'Yes. Sign in on the website with the same number.' },
    ],
    buyers: withCrowd({ [cast.leela]: msDaysAgo(9) }, msDaysAgo(90)),
    lessons: lessons('portfolio', [
      ['The safety net', 'How many months of expenses to keep, and where.', 'savings', file('Budget sheet.pdf')],
      ['Goals with a date', 'Money for next year and money for 2050 need different homes.', 'trail'],
      ['Two funds are enough', 'One for growth, one for calm, and how to split between them.', 'funds'],
      ['Put it on autopilot', 'Setting up the monthly transfer, screen by screen.', 'bank'],
      ['The yearly check', 'Rebalancing in twenty minutes.', 'coffee', file('Yearly checklist.pdf')],
    ]),
  });

/**
 * The only course here with a certificate. It doesn't set get_certificate_percent, so keptCourse's
 * 80 applies: 10 of its 12 lessons (83 percent) are enough, 9 (75 percent) are not. Access lasts
 * 90 days, so the purchase from 88 days ago is about to run out, with two days left. The last
 * module goes without a thumbnail and badge, which are optional.
 */
const balanceSheet = () =>
  keptCourse('balance-sheet', {
    title: 'Reading a balance sheet without falling asleep over it, in twelve evenings',
    description: 'One real annual report, one short episode an evening, and a certificate at the end.',
    price: 1999,
    expire_in_days: 90,
    introUrl: { type: 'intro_cover', imageUrl: cover('reading') },
    use_course_v2_ui: true,
    sequential_learning_flag: true,
    hasCertificate: true,
    buyers: withCrowd({ [cast.kabir]: msDaysAgo(88), [cast.leela]: msDaysAgo(50) }, msDaysAgo(90)),
    ...grouped([
      {
        id: 'sheet-assets',
        group_name: 'What a company owns',
        module_thumbnail_url: cover('gold'),
        badges: { name: 'Asset Spotter', description: 'You can tell real assets from hopeful ones.' },
        rows: [
          ['The two sides', 'Why the sheet always balances.', 'reading'],
          ['Cash', 'The one line that is hard to dress up.', 'savings'],
          ['Stock and bills', 'Money that is stuck on its way in.', 'cards', file('Working capital.pdf')],
          ['Plants and goodwill', 'What wears out, and what was never there.', 'property'],
        ],
      },
      {
        id: 'sheet-debts',
        group_name: 'What a company owes',
        module_thumbnail_url: cover('bank'),
        badges: { name: 'Debt Detective', description: 'No loan hides from you in a footnote.' },
        rows: [
          ['Short-term loans', 'What is due within the year.', 'bank'],
          ['Long-term debt', 'When borrowing is a good sign.', 'growth', file('Debt ratios.pdf')],
          ['The footnotes', 'Promises that are not on the sheet.', 'taxes'],
          ['Equity', 'What is left for you.', 'founders', { redirection_url: 'https://meet.example/ishaan' }],
        ],
      },
      {
        id: 'sheet-verdict',
        group_name: 'Reaching a verdict',
        rows: [
          ['Five ratios', 'The few that are worth working out.', 'markets'],
          ['Five years side by side', 'Trends say more than totals.', 'trail'],
          ['Red flags', 'Three companies, a year before the fall.', 'live'],
          ['Your own report', 'A company of your choice, on one page.', 'students', file('Report template.pdf')],
        ],
      },
    ]),
  });

/**
 * No expire_in_days is given, so the default of -1 stays and courseReply reports an expiry_date of
 * 0, meaning no end. The last lesson is a worksheet without a video. Its videoUrl and imageUrl
 * must be set to undefined explicitly, because leaving them out of the row would keep the clip and
 * cover that `lessons` fills in. The course duration therefore adds up the other three lessons
 * only.
 */
const rentOrBuy = () =>
  keptCourse('rent-or-buy', {
    title: 'Rent or buy',
    description: 'The same flat, rented and bought, followed for twenty years. Then you run your own numbers.',
    language: 'Hindi',
    price: 499,
    introUrl: { type: 'intro_cover', imageUrl: cover('property') },
    deviceLimit: 2,
    buyers: withCrowd({ [cast.kabir]: msDaysAgo(30) }, msDaysAgo(90)),
    lessons: lessons('rent', [
      ['What a home really costs', 'Stamp duty, upkeep and the interest nobody adds up.', 'property'],
      ['What renting leaves over', 'Investing the difference, month after month.', 'savings'],
      ['Choosing a loan', 'Fixed or floating, and when to pay early.', 'bank'],
      [
        'Run your own numbers',
        'A worksheet for your city and your salary.',
        'taxes',
        { ...file('Rent or buy worksheet.pdf'), videoUrl: undefined, imageUrl: undefined, duration: 0 },
      ],
    ]),
  });

/**
 * Sets no buyers, so it starts with none, and replaces the default currency INR with USD.
 */
const investingAbroad = () =>
  keptCourse('abroad', {
    title: 'Investing from abroad',
    description: 'For members who live overseas: which accounts you need, and how to avoid paying tax twice.',
    price: 49,
    currency: 'USD',
    expire_in_days: 45,
    introUrl: trailer('world', 48),
    ignore_from_master_subscription: true,
    lessons: lessons('abroad', [
      ['The right accounts', 'Which one takes your salary, and which your rent.', 'bank'],
      ['Sending money home', 'Where the exchange rate hides the fee.', 'world'],
      ['Tax in two countries', 'Using the treaty, form by form.', 'taxes', file('Treaty checklist.pdf')],
    ]),
  });

/**
 * Its lesson ids start with 'cards', while the course id is course-card-habits. Progress is stored
 * by lesson id alone, so prefixes must stay different across all courses and cohort modules.
 */
const cardHabits = () =>
  keptCourse('card-habits', {
    title: 'Make your credit card work for you',
    description: 'Due dates, fees and points in three short lessons. At the end you know which card to keep.',
    price: 299,
    introUrl: { type: 'intro_cover', imageUrl: cover('cards') },
    buyers: withCrowd({ [cast.kabir]: msDaysAgo(65), [cast.asha]: msDaysAgo(12) }, msDaysAgo(90)),
    lessons: lessons('cards', [
      ['Two dates that matter', 'Pay by the second one and the loan is free.', 'cards'],
      ['What the fees add up to', 'A year of statements, read line by line.', 'taxes', file('Fee calculator.pdf')],
      ['Points worth having', 'And the ones that only make you spend more.', 'gold'],
    ]),
  });

/**
 * Functions rather than constants, so that each call gives new objects with purchase dates counted
 * back from that moment.
 */
export const sampleCourses = () => [
  options(),
  firstPortfolio(),
  balanceSheet(),
  rentOrBuy(),
  investingAbroad(),
  cardHabits(),
];

/** The member has finished the first `count` lessons and is partway through the next. */
function watch(state: State, memberId: string, code: string, count: number) {
  // Keeps what is already recorded for the member: `watch` runs several times for the same person,
  // and cohort progress lives in the same record.
  const progress = (state.lessonProgress[memberId] ??= {});
  // One lesson more than `count`, for the one that is partway. At the end of a course slice simply
  // returns fewer, so a count equal to the number of lessons leaves nothing in progress.
  // courseById refuses with 404 if the course isn't in the state.
  const watched = courseById(state, `course-${code}`).lessons.slice(0, count + 1);
  for (const [index, { lessonId, duration = 0 }] of watched.entries()) {
    // A finished lesson stands at its full duration, the next one at 40 percent of it, rounded:
    // for a duration of 788 that is 315.
    progress[lessonId] =
      index < count
        ? { status: 'COMPLETED', current_progress: duration }
        : { status: 'IN_PROGRESS', current_progress: Math.round(duration * 0.4) };
  }
}

export function seedCourseProgress(state: State) {
  // Finishes the first module of four lessons and one lesson of the second, so 5 of 12, shown as
  // 42 percent.
  watch(state, cast.kabir, 'balance-sheet', 5);
  // A count of 0 finishes nothing and only starts the first lesson.
  watch(state, cast.kabir, 'rent-or-buy', 0);
  // Crosses a module border: all six lessons of options-contracts and options-prices-1 are
  // finished, and options-prices-2 is partway.
  watch(state, cast.kabir, 'options', 7);
  // The course has exactly three lessons, so it is complete.
  watch(state, cast.kabir, 'card-habits', 3);
  // All twelve lessons are finished. That is 100 percent, past the 80 needed, so courseReply looks
  // up a certificate for this member.
  watch(state, cast.leela, 'balance-sheet', 12);
  // One of five lessons is finished, 20 percent, and the second is partway.
  watch(state, cast.leela, 'first-portfolio', 1);
}
