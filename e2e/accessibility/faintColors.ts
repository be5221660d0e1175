/** A text colour that the design fixes although its contrast is below 4.5. `on` limits it to one background. */
type FaintColor = { text: string; on?: string; where: string };

/** Exceptions to the contrast check, by area. Where the design leaves a grey open, use `palette.hint` instead. */
export const faintColors: Record<string, FaintColor[]> = {
  everywhere: [
    { text: '#ababab', where: "a post's time and the line under its author" },
    { text: '#989898', on: '#ffffff', where: "unselected chat and topic chips, a poll's result row" },
    { text: '#979191', on: '#ffffff', where: 'the text of a confirmation' },
  ],

  account: [{ text: '#7a7a7a', where: 'the count of selected interests, an unanswered question' }],

  catalog: [],

  chat: [
    { text: '#ffffff', on: '#e0e0e0', where: 'text over a picture: axe-core sees only the placeholder behind it' },
  ],

  community: [],

  creator: [
    { text: '#5dc46c', where: "a chart's rise, a reward, a good status" },
    { text: '#ec4e4e', where: "a chart's fall, a refund, a bad status" },
    { text: '#1ab53c', where: 'a rise in active users' },
    { text: '#e16557', where: 'a fall in active users, a deduction of coins' },
    { text: '#228b22', where: 'an award of coins' },
    { text: '#1e96c8', where: '"View" in the affiliate ledger' },
  ],

  designs: [],

  learning: [
    ...['#418645', '#7a7a7a', '#bc7100'].map((text) => ({ text, where: "an instalment's status line" })),
    { text: '#909090', where: 'the like and comment controls of a lesson forum' },
    { text: '#2980b9', where: 'links in a lesson' },
    { text: '#daa520', where: 'middling quiz marks' },
  ],

  network: [],

  offerings: ['#5dc46c', '#ec4e4e', '#dc9452'].map((text) => ({ text, where: "the status badge of a group's card" })),

  plugins: ['#adabac', '#847d76', '#867f7d', '#898690'].map((text) => ({ text, where: 'the locked Money blocks' })),

  posts: [],

  services: ['#5dc46c', '#ec4e4e'].map((text) => ({ text, where: "a service's status badge" })),

  shell: [],
};
