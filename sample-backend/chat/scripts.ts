// What is said in the sample chats, oldest first. Each line is "speaker: text".
import { cast } from '../account/cast';
import { CROWD } from '../account/crowd';
import { cover, type Face } from '../pictures';
import { everyKind, given, picture, type Said } from './talk';

/**
 * What one person says, before it becomes a message. A line may lack an id and a time; `seedChat`
 * then derives both from its place in the list, so the order of a `Line[]` is the order of the
 * chat.
 */
export type Line = Said & { user_id: string };

/**
 * Trimming drops the line breaks just inside the backticks, and the pattern below skips the
 * indentation of the later rows. Each remaining row has to be a message: a blank row in the middle
 * throws, and so does an empty text, which still splits into one empty row.
 */
export function script(text: string): Line[] {
  return text
    .trim()
    .split('\n')
    .map((line) => {
      // The speaker is the single word before the first colon, and everything after it is text,
      // further colons included: `meera: Done: it is out` gives `meera` and `Done: it is out`. A
      // row that doesn't fit gives null, which `?? []` turns into an empty speaker for the next
      // check to reject.
      const [, speaker = '', words] = /^\s*(\w+): (.+)$/.exec(line) ?? [];
      // Fails as soon as the script is read and shows the whole row, so a misspelt speaker can't
      // turn into a message without a sender.
      if (!(speaker in cast)) throw new Error(`This line has no known speaker: ${line}`);
      // `words` is set whenever the check above passes, since the pattern captures both parts or
      // neither.
      return { user_id: cast[speaker as Face], text: words };
    });
}

/**
 * For lines that need more than a script row can hold, such as reactions, attachments or an id.
 * `user_id` comes after the spread, so the content can't change who speaks. Without content, the
 * line has a sender and nothing else.
 */
const from = (speaker: Face, said?: Said): Line => ({ ...said, user_id: cast[speaker] });

/**
 * Fifteen lines: ten from the script and five built one by one. The plan for `channel-public` in
 * the seed counts on their order. Its `pins: 3` takes the first three rows, and its largest unread
 * count, 4, reaches back to the line after the sound. New rows between the third and the sound
 * leave both as they are.
 */
export function marketNotes(): Line[] {
  // In the lines below, a kind is spread first and `text` follows, so the text written here
  // replaces any that the kind brings along.
  const kinds = everyKind('channel-public');
  return [
    ...script(`
      ishaan: Welcome! One short note after the close, and never a tip.
      ishaan: Nobody from this team will ever message you to ask for money.
      ishaan: We are live every Saturday at 11. Recordings are up the next morning.
      ishaan: Markets opened flat. Banks are doing the lifting again.
      ishaan: Reminder: a cheap stock and a falling stock are not the same thing.
      ishaan: The new note on index funds is out. Ten minutes, no jargon.
      ishaan: Inflation came in at 4.8%, a little below what everybody feared.
      ishaan: Before you buy anything this week, write down in one line why.
      ishaan: Crude is down for the fourth day. Paint makers and airlines have noticed.
      ishaan: The central bank left rates alone. Your EMI stays where it is.`),
    from('ishaan', { ...kinds.sound, text: 'Today’s close, for your commute' }),
    from('ishaan', { ...kinds.locked, text: 'Three results that surprised me this quarter' }),
    from('ishaan', {
      text: 'Gold is at a record. That says more about nerves than about gold.',
      attachments: [picture(cover('gold'), 540)],
      reactions: [...given('like', 41), ...given('wow', 6)],
    }),
    from('ishaan', { text: 'Foreign funds sold again, and SIP money bought all of it.', reactions: given('like', 23) }),
    from('ishaan', { text: 'Nifty closed 0.6% up. Nothing to do, as usual.', reactions: given('love', 9) }),
  ];
}

/** The first twelve messages are pinned. Has one message of every kind. */
export function lounge(): Line[] {
  // The argument is the id of this chat, which is also the prefix of the message ids made on the
  // next line.
  const kinds = everyKind('group-free');
  // Gives a special message a fixed id, such as `group-free-poll`, which stays the same when rows
  // are added before it. It wins over the id that `seedChat` derives from the position, but the
  // message still takes up that position. A key that `kinds` lacks spreads nothing, which leaves
  // an empty message from the speaker.
  const kind = (speaker: Face, key: string) => from(speaker, { ...kinds[key], id: `group-free-${key}` });
  // Sixty lines: 42 from the script, 15 special ones and 3 to close, which therefore become
  // `group-free-58` to `group-free-60`. The unread counts in the plan depend on the end of this
  // list. A count of 3 begins right after the picture and a count of 5 begins at the poll, so
  // neither of the two members concerned has an unread message of their own. Rows added at the end
  // would shift both.
  return [
    ...script(`
      meera: Welcome to the lounge! I am pinning the answers that come up every week.
      meera: Emergency fund first: six months of costs, before any investing.
      meera: Term insurance is for anybody whom others depend on.
      meera: Your employer’s health cover ends with the job. Have your own.
      meera: Direct plans hold the same shares as regular plans, and cost less.
      meera: Money that you need within three years stays out of shares.
      meera: Card debt costs 40% a year. No fund beats paying it off.
      meera: Add a nominee to every account. It takes five minutes.
      meera: Past returns tell you about the past.
      meera: Never share a one-time code, not even with us.
      meera: Recordings of the live sessions are in the Learning space.
      meera: New here? Say hi and tell us what you are saving for.
      sana: Hi all! Saving for a second oven, and then for a holiday.
      tara: Welcome, Sana. Best reason so far.
      kabir: Has anybody moved their emergency money into a liquid fund?
      asha: I did last year. It takes a day to get it back, otherwise no complaints.
      kabir: Good to know, thanks!
      farhan: I keep one month in the bank and the rest in the fund.
      rohan: What do you all use to keep track of your spending?
      nisha: A plain spreadsheet. Every app that I tried wanted to sell me a loan.
      leela: Two accounts: one for bills, one for fun. When fun is empty, I cook.
      rohan: That is the first system I could actually follow.
      asha: I finally read the whole annual report. The footnotes were the best part.
      ishaan: They usually are. What did you find?
      asha: A loan to the chairman’s cousin, on page 212.
      ishaan: And that is why we read them.
      farhan: My bank keeps calling about a “guaranteed” plan with insurance built in.
      meera: Ask them for the yearly return after all charges, in writing.
      farhan: They have stopped calling.
      nisha: Is Saturday’s session recorded? I am travelling.
      tara: Yes, it will be up on Sunday morning.
      leela: Does the date of a SIP matter?
      ishaan: Hardly. Pick the day after your pay comes in.
      kabir: I raised mine by 10% with this year’s increment.
      asha: Do that every year and it nearly doubles what you end up with.
      sana: My income changes every month. How do I pick an amount?
      meera: Take what your worst month allows, and top up in the good ones.
      sana: So December pays for July. I like it.
      rohan: Down 4% this month and I did not even open the app.
      tara: Look how far you have come!
      omar: Long-time reader here. Which books should I begin with?
      nisha: Asha keeps a list, I think.`),
    kind('asha', 'link'),
    kind('omar', 'emojis'),
    kind('meera', 'reply'),
    kind('ishaan', 'notice'),
    kind('vikram', 'deleted'),
    kind('leela', 'pictures'),
    kind('meera', 'file'),
    kind('ishaan', 'sound'),
    kind('ishaan', 'video'),
    kind('ishaan', 'locked'),
    kind('nisha', 'preview'),
    kind('tara', 'edited'),
    kind('rohan', 'voice'),
    kind('ishaan', 'poll'),
    kind('ishaan', 'picture'),
    ...script(`
      kabir: The first five years look like nothing is happening.
      asha: That is where most people give up. Year twelve was when I noticed.
      leela: Printing this for my waiting room 😄`),
  ];
}

/**
 * Each entry has to read well inside a sentence, after “in”, “into” or “to”, hence the small first
 * letter.
 */
const FUNDS = ['a Nifty 50 fund', 'a Sensex fund', 'a Next 50 fund', 'a total market fund', 'two index funds'];

/**
 * `rollCall` steps through these seven templates and the five funds at the same time, so a pair
 * comes back after 35 answers. That works because 7 and 5 share no factor: with ten templates,
 * each one would always meet the same fund. Templates that don't mention the fund simply leave out
 * the last parameter.
 */
const ANSWERS: ((year: number, amount: string, fund: string) => string)[] = [
  (year, amount, fund) => `Since ${year}, ${amount} a month in ${fund}.`,
  (year, amount) => `${year}. Began with ₹500, now at ${amount}.`,
  (year, amount, fund) => `${amount} into ${fund}, not one month missed since ${year}`,
  (year, amount) => `Class of ${year} here 🙋 ${amount}`,
  (year, amount, fund) => `Switched to ${fund} in ${year}. ${amount} on every payday.`,
  (year, amount) => `Paused once, regretted it, and back at ${amount} since ${year}.`,
  (year, amount) => `My sister talked me into it in ${year}. ${amount} these days.`,
];

/** 120 messages: a question that half the group answers. */
export const rollCall = (): Line[] => [
  ...script('ishaan: Roll call! When did you start your first index SIP, and how much goes in today?'),
  ...CROWD.slice(3, 119).map(({ id }, index) => {
    // Steps of 7 through 23 amounts, so all 23 turn up before one repeats, and neighbours differ.
    // They run from ₹1,000 to ₹12,000, which is 1000 + 22 × 500. For index 4, 28 % 23 = 5 and 1000
    // + 5 × 500 = 3500, written `₹3,500`. The slice above takes 116 people, a number that a
    // closing line repeats and that brings the chat to 120 messages with the question and the
    // three last lines, so change these together.
    const amount = `₹${(1000 + ((index * 7) % 23) * 500).toLocaleString('en-IN')}`;
    // The years run from 2013 to 2024, in steps of 5 through 12. Index 4 gives 20 % 12 = 8, so
    // 2021, with the fifth template and the fifth fund: “Switched to two index funds in 2021.
    // ₹3,500 on every payday.” Nothing is random, so the same crowd gives the same texts on every
    // run.
    const text = ANSWERS[index % ANSWERS.length]!(2013 + ((index * 5) % 12), amount, FUNDS[index % FUNDS.length]!);
    // Entries of the crowd carry their own id, so this needs no lookup in `cast`. The line has no
    // message id, so `seedChat` numbers it: the question is `group-1-1` and the answer at index 0
    // is `group-1-2`. Writing a line also makes its author a member, which is why the plan for
    // this chat names no `crowd`.
    return { user_id: id, text };
  }),
  ...script(`
    tara: 116 answers, a record for this group.
    asha: And not one of you mentioned timing the market.
    ishaan: Proud of you all. Same question next year!`),
];

/** The other chats, by id. */
export const SCRIPTS: Record<string, string> = {
  'channel-private': `
    meera: This is where I leave the tax dates, so that nobody pays a late fee.
    meera: Check your annual tax statement against your salary slips.
    meera: Rent receipts need the landlord’s PAN above ₹1 lakh a year.
    meera: Most offices want your investment proofs by the end of January.`,
  'channel-bought': `
    ishaan: Letter 41: why I hold more cash than I did a year ago.
    ishaan: In short: nothing is cheap, and a deposit pays 7% for waiting.
    ishaan: Letter 42: the fund that I sold, and the mistake that made me buy it.
    ishaan: Many of you asked about the tax on that sale. It gets a letter of its own.
    ishaan: Letter 43 is out: my year in five decisions.`,
  'channel-paid': `
    ishaan: Asia is mixed and the dollar is softer. Expect a quiet open.
    ishaan: Three banks report today. Watch the bad loans, not the profit.
    ishaan: Expiry day, so the last hour will be noisy.
    ishaan: IT has lagged for six weeks. Today’s chart shows why.
    ishaan: Send your portfolios for Friday’s review by tonight.`,
  'channel-open': `
    ishaan: This weekend: how a paint company outgrew every tech darling.
    ishaan: A short history of bubbles, from tulips to tokens. Forty minutes.
    ishaan: For Sunday: what a hundred retirees wish they had known at thirty.`,
  'group-open': `
    tara: No question is too small in here.
    sana: Then here is mine: what exactly is a NAV?
    meera: The price of one unit of a fund, worked out every evening.
    sana: So a low one is a bargain?
    meera: No, it only means smaller slices of the same cake.
    sana: Cake I understand.
    omar: Do I need a demat account for mutual funds?
    tara: You don’t. Your PAN and a bank account will do.
    omar: And the least that I can start with?
    meera: ₹500 a month, with some funds even ₹100.`,
  'group-bought': `
    ishaan: This month we go through Leela’s portfolio, with her permission.
    leela: Be gentle. There are eleven funds in it.
    asha: I had nineteen when I joined.
    ishaan: Seven of the eleven own the same twenty companies.
    kabir: How do you check the overlap?
    ishaan: Lay their top holdings side by side. I will show it on the call.
    leela: Down to four funds as of today!`,
  'group-paid': `
    vikram: Stopped out twice before lunch.
    ishaan: How much of your capital did each trade risk?
    vikram: Three per cent. I know, I know.
    leela: I am still on paper trades, and glad of it this week.
    ishaan: Journals open at nine tonight. Losing trades first.`,
  'group-support': `
    kabir: I can’t find last Saturday’s recording.
    meera: It went up late, sorry. Could you look in the Learning space again?
    kabir: There it is, thank you.
    meera: Glad that it worked. Write any time!`,
  'group-support-paid': `
    kabir: Could I get an invoice for Portfolio letters?
    meera: Of course. In your name, or your company’s?
    kabir: Mine, please.
    meera: The invoice is on its way to your inbox.`,
  'group-walkers': `
    tara: Sunday’s route is once around the lake, about six kilometres.
    farhan: What is the subject this time?
    ishaan: Why we feel a loss twice as much as a gain.
    kabir: I will bring the chai.
    tara: 6:30 at the north gate. We leave on time!`,
  'group-property': `
    nisha: My rent is 2.5% of what the flat would cost. Why would I buy?
    farhan: Because nobody can ask you to leave at sixty.
    ishaan: Both are right. One is a sum, and the other is peace of mind.
    nisha: Add stamp duty and upkeep before you compare.`,
  'channel-crypto': `
    ishaan: If a fall of 80% would change your life, you hold too much.
    ishaan: Gains are taxed at 30%, and losses can’t be set against them.
    ishaan: This week: what a stablecoin is really backed by.`,
  'direct-creator': `
    kabir: Thanks for taking my question on Saturday.
    ishaan: It was a good one. Did you run the numbers for the flat?
    kabir: Yes. The down payment is three years away.
    ishaan: Then move that money out of shares, a little every quarter.
    kabir: Could we go through the plan together?
    ishaan: Happy to. Bring your sheet on Thursday.`,
  'direct-moderator': `
    meera: Your question about emergency funds got great answers.
    kabir: I went with six months in the end.
    meera: May I quote you in the newsletter?
    kabir: Sure, first name only please.
    meera: Done. It goes out on Monday.`,
  'direct-blocked': `
    vikram: Want to join my private calls group? Half price this week.
    kabir: No, thanks.
    vikram: Last chance, two seats left.`,
  'direct-paid': `
    kabir: You mentioned a fee-only planner at the meet-up.
    leela: Yes, she charges by the hour and sells nothing.
    kabir: That is just what I am looking for.
    leela: I will send you her number tonight.`,
  'direct-silent': `
    omar: Did you leave a blue umbrella at the workshop?
    kabir: So that is where it went!
    omar: I left it at the front desk for you.`,
};
