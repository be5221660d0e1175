export type TransactionRow = { text: string; amount: number; date: number };

const rows: [text: string, amount: number][] = [
  ['Course bought by @nisha', 2499],
  ['Subscription renewed by @farhan', 499],
  ['Payout to your bank', -12000],
  ['Webinar ticket bought by @sana', 299],
  ['Tip from @aditya', 101],
  ['Yearly plan bought by @priya', 4999],
  ['Refund to @joseph', -299],
  ['Message unlocked by @kavya', 49],
  ['Cohort seat bought by @dev', 7999],
  ['Subscription started by @anjali', 499],
  ['Affiliate reward to @harpreet', -625],
  ['Call booked by @zoya', 1500],
  ['Course bought by @nikhil', 1999],
  ['Tip from @divya', 251],
  ['Payout to your bank', -8500],
  ['Webinar ticket bought by @sameer', 199],
  ['Subscription renewed by @pooja', 699],
  ['Lifetime access bought by @arjun', 9999],
];

/** Made-up rows for the list tab, newest first. */
export const sampleTransactions: TransactionRow[] = rows.map(([text, amount], index) => ({
  text,
  amount,
  date: new Date(2022, 0, 28 - index, 9 + ((index * 5) % 12), (index * 17) % 60).getTime(),
}));
