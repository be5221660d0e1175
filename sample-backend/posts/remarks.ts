import { cast } from '../account/cast';
import type { Face } from '../pictures';
import { minutesAgo } from '../time';
import { comment } from './store';

/** By post id, newest first. */
const REMARKS: Partial<Record<string, [author: Face, text: string, ...likedBy: Face[]][]>> = {
  a7: [
    ['leela', 'Year six here. Good to see what comes next.', 'ishaan', 'asha'],
    ['farhan', 'I am showing this to my class on Monday.', 'tara'],
    ['ishaan', 'Yes, after costs, and before tax.'],
    ['nisha', 'Is this after the fund’s fees?'],
    ['asha', 'I remember each of those dips. They felt much bigger at the time.', 'kabir', 'rohan', 'sana'],
  ],
  a8: [
    ['sana', 'Taxes, please. With an example for the self-employed.', 'leela'],
    ['kabir', 'Voted for the flat, but I would come to all four.'],
  ],
  a9: [
    ['omar', 'The first explanation that I could repeat to my father.', 'ishaan'],
    ['rohan', 'Could you do ETFs next?'],
    ['sana', 'A minute well spent.'],
  ],
  a10: [['leela', 'The part on what you did not sell was worth it alone.']],
  a11: [['farhan', 'Just the length of my bus ride.']],
  a12: [
    ['leela', 'On the fridge already.'],
    ['nisha', 'The planner saved me a late fee last year.', 'meera'],
  ],
  a13: [
    ['asha', 'Kedarkantha, in the first snow.'],
    ['nisha', 'Which trek was it?'],
    ['tara', 'Naming a fund after its goal really works.', 'asha'],
  ],
  a16: [
    ['kabir', 'Eight out of ten. The nominees are tonight’s job.'],
    ['sana', 'Number nine has saved me from two coffee machines.', 'rohan', 'tara'],
    ['farhan', 'I would add: tell your partner where everything is.', 'ishaan'],
  ],
  a17: [
    ['asha', 'Half and half. You will never be entirely wrong.', 'rohan'],
    ['leela', 'I prepaid, and I have not missed the money once.'],
  ],
  a18: [['nisha', 'At last somebody counts the maintenance.']],
  a26: [['rohan', 'Forwarded to my cousin, thank you!']],
  a27: [['kabir', 'Finished it in two evenings.']],
  a29: [['farhan', 'And ask the neighbours about the water in May.', 'nisha']],
  a31: [['rohan', 'Mine is the gym that I visit once a quarter.', 'sana']],
};

/** The post's comments, spread over the time since it was published. */
export const commentsOn = (postId: string, postAge: number) =>
  (REMARKS[postId] ?? []).map(([author, text, ...likedBy], index, all) =>
    comment(cast[author], text, {
      id: `${postId}-comment-${index + 1}`,
      created_at: minutesAgo((postAge * (index + 1)) / (all.length + 1)),
      likedBy: likedBy.map((face) => cast[face]),
    }),
  );
