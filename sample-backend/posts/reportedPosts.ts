// The moderators' queues. The posts are weeks old, which keeps them at the end of the feeds.
import { cast } from '../account/cast';
import { CROWD } from '../account/crowd';
import { minutesAgo } from '../time';
import { drawn } from './everyKind';
import { comment, post } from './store';

const DAY = 24 * 60;

/**
 * The position of an entry decides its id, age, reporters and default author, and code below picks
 * entries 1, 2, 12 and 17 by index. New entries therefore belong at the end. The space is written
 * without its 'space-' prefix, and an entry without an author gets the person at 70 + index in
 * CROWD.
 */
const POSTS: [space: string, caption: string, author?: string][] = [
  ['markets', 'Guaranteed returns, write to me. 4% a week, only ten places left.', cast.vikram],
  [
    'markets',
    'Whoever still holds that textile share has not read a single page of its report. Sorry, but it is true.',
    cast.asha,
  ],
  ['crypto', 'This coin lists on Friday and goes up a hundred times. Get in before the crowd.'],
  ['property', 'Plots near the new airport, no paperwork needed. Token amount in cash.'],
  ['markets', 'Join my private group for sure-shot calls before the bell.', cast.vikram],
  ['careers', 'Work from home, 5,000 a day. A small registration fee applies.'],
  ['learning', 'I have all the paid lessons as downloads. Half price, message me.'],
  ['coffee', 'Selling my scooter, three years old, one careful owner.'],
  ['markets', 'A friend on the board says the results will be a surprise. You did not hear it from me.'],
  ['crypto', 'Send one coin to my wallet and get two back. Today only.'],
  ['coffee', 'Forward this to ten people and your portfolio will be green all week.'],
  ['markets', 'Last call: share your trading login and I will double the account for you.', cast.vikram],
  ['learning', 'Index funds are for people too lazy to think.'],
  ['property', 'Here is my landlord’s phone number. Tell him what you think of a 30% rise.'],
  ['careers', 'Experience letters from any bank, ready in two days.'],
  ['coffee', 'Please vote for my nephew in the school singing contest!'],
  ['crypto', 'Lost your keys? A recovery expert got mine back for a small advance.'],
  ['learning', 'Is it all right to ask about my parents’ pension here, or is there a better place?'],
  ['markets', 'Sell everything. The crash comes on Tuesday, my astrologer is certain.'],
  ['property', 'Instant home loans without any credit check. Apply through my link.'],
  ['careers', 'Never join my last employer. The manager is a crook, and I will name him.'],
  ['coffee', 'Use my referral code for the new card and we both get 500.'],
  ['learning', 'How to claim rent you never paid: a guide in five steps.'],
];

/**
 * Here too the position decides the author, the age, the reporters and the post that the comment
 * goes to.
 */
const COMMENTS = [
  'Check my profile for daily jackpot calls.',
  'Only a fool would ask this.',
  'I made two lakh in a week with this trader, ask me how.',
  'Send me your account number and I will sort it out.',
  'Nobody cares. Go back to fixed deposits.',
  'Cheap followers for your channel, message me.',
  'I disagree, and I think the numbers are a year out of date.',
  'The moderators here are paid by the fund houses.',
  'Loans in ten minutes, no documents.',
  'People like you should not be allowed a bank account.',
  'Interested. Interested. Interested.',
  'My cousin can get you the exam paper.',
];

/**
 * The number of reporters runs through 7, 2, 4, 3, 5, 1 and starts again: index 0 gives seven
 * people, index 5 one, index 6 seven. It is never zero, so whatever uses this list appears in a
 * queue. The slice begins at 20 each time, so the same people report again and again.
 */
const reporters = (index: number) => CROWD.slice(20, 20 + [7, 2, 4, 3, 5, 1][index % 6]!).map(({ id }) => id);

export function reportedPosts() {
  // The ages rise by a day per entry, from 30 days for the first to 52 for the last of the 23,
  // which gives newest first.
  const posts = POSTS.map(([space, caption, author], index) =>
    post({
      activity_id: `reported-${index + 1}`,
      user_id: author ?? CROWD[70 + index]!.id,
      created_at: minutesAgo((30 + index) * DAY),
      spaces: [`space-${space}`],
      caption,
      reportedBy: reporters(index),
      ...(index === 2 && { attachment_type: 'image', media: [drawn('crypto')] }),
    }),
  );
  // Gets no reporters here, unlike the posts above: it is there to carry reported comments. At 29
  // days it is newer than all of them, so it can lead the returned list without breaking the
  // order.
  const photo = post({
    activity_id: 'meetup-photo',
    user_id: cast.tara,
    created_at: minutesAgo(29 * DAY),
    spaces: ['space-coffee'],
    attachment_type: 'image',
    media: [drawn('meetup')],
  });
  const hosts = [photo, posts[1]!, posts[12]!, posts[17]!];
  COMMENTS.forEach((text, index) => {
    // The comments are 1 to 12 days old, well after their posts. Adding 1 to the index shifts the
    // pattern of reporters, so the first comment has two and the last seven.
    const details = { created_at: minutesAgo((index + 1) * DAY), reportedBy: reporters(index + 1) };
    // Deals the comments out in turn: 0, 4 and 8 go to the photo, 1, 5 and 9 to the next host.
    // Each one pushed is older than the last, so the threads stay newest first. The first comment
    // comes from the author of several reported posts, which gives that member entries in both
    // queues; the others take people from 101 upwards, so CROWD needs at least 112 entries.
    hosts[index % hosts.length]!.comments.push(comment(index ? CROWD[100 + index]!.id : cast.vikram, text, details));
  });
  return [photo, ...posts];
}
