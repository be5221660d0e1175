import type { Subject } from '../pictures';

/** The topic groups after "Index funds", the most recently active first. Their ids are "group-2" and up. */
export const TOPICS: [name: string, picture: Subject, crowd: number, script: string][] = [
  [
    'Small caps',
    'growth',
    34,
    `rohan: Up 31% in a year. Should I add more?
     asha: Ask yourself how you would feel at minus 50.
     ishaan: A tenth of the portfolio is plenty.`,
  ],
  [
    'Dividends',
    'savings',
    21,
    `farhan: This quarter’s payouts covered my electricity bill.
     asha: Next milestone: the groceries.`,
  ],
  [
    'Gold and silver',
    'gold',
    27,
    `sana: Coins or an ETF, for a wedding in eight years?
     leela: The ETF. No making charges and no locker.`,
  ],
  [
    'First salary',
    'careers',
    38,
    `rohan: What do you wish you had done in month one?
     kabir: Set up the SIP before I got used to the money.
     tara: And bought my mother a sari. Do both.`,
  ],
  [
    'Home loans',
    'property',
    25,
    `leela: I asked my bank to match another offer, and they did.
     nisha: How much did it save you?
     leela: 0.4%, or fourteen EMIs.`,
  ],
  [
    'Tax season',
    'taxes',
    42,
    `omar: Old regime or new, if I have no home loan?
     tara: Usually the new one. Meera’s sheet compares both.`,
  ],
  [
    'Retire early',
    'retirement',
    29,
    `leela: Is 25 times my yearly spending enough?
     ishaan: With our inflation I would plan for 33.`,
  ],
  [
    'Book club',
    'reading',
    14,
    `asha: Chapters four to six for next week.
     farhan: The one about luck kept me up all night.`,
  ],
  [
    'Side income',
    'live',
    19,
    `farhan: My weekend maths class has its tenth student.
     sana: Time to raise the fee!`,
  ],
  [
    'Insurance',
    'insurance',
    16,
    `nisha: My claim was settled in nine days.
     tara: Keep every discharge paper, everybody.`,
  ],
  [
    'Credit cards',
    'cards',
    23,
    `rohan: Is a card with a yearly fee ever worth it?
     kabir: Only if you would have spent that much anyway.`,
  ],
  [
    'Bonds',
    'bank',
    11,
    `farhan: Bought my first treasury bill today.
     asha: Wonderfully dull, isn’t it?`,
  ],
  [
    'Options desk',
    'markets',
    18,
    `vikram: Premiums are thin this week.
     ishaan: Then not trading is a position too.`,
  ],
  [
    'Global markets',
    'world',
    20,
    `nisha: How much do you all hold outside India?
     leela: A fifth, since my daughter may study abroad.`,
  ],
  [
    'Family money',
    'talk',
    13,
    `asha: We wrote every account on one page for the children.
     omar: Doing this with my parents on Sunday.`,
  ],
  [
    'Students',
    'students',
    31,
    `tara: Two summer internships are up in Careers.
     rohan: Happy to look over anybody’s CV.`,
  ],
  [
    'Founders',
    'founders',
    9,
    `sana: When did you first pay yourself a salary?
     asha: Year three, and two years too late.`,
  ],
  [
    'Pune meet-up',
    'meetup',
    24,
    `tara: The hall is booked, with room for forty.
     kabir: I have two free seats from Baner.`,
  ],
  [
    'Off topic',
    'coffee',
    36,
    `sana: Plum cake is back at the bakery.
     rohan: The only tip I will ever act on.`,
  ],
];
