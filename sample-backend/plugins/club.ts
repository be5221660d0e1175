import { PACKAGE_PAGE } from '../network/membership';
import { cover, type Subject } from '../pictures';
import type { State } from '../state';

const PARTNER_PAGE = '/pages/address';

const tool = (name: string, description: string, picture: Subject) => ({
  name,
  description,
  image: cover(picture),
  url: `${PARTNER_PAGE}?tool=${picture}`,
});

const card = (title: string, picture: Subject, call_to_action: string, hasPage = true) => ({
  title,
  image_url: cover(picture),
  call_to_action,
  redirect_url: hasPage ? `${PARTNER_PAGE}?partner=${picture}` : '',
});

/** The content of the Tools and Money tabs. */
export const clubContent = {
  davozuv: {
    url: PARTNER_PAGE,
    description: 'Your whole financial life in one plan, updated every month.',
    join: 'Join now',
  },
  tools: [
    tool('SIP planner', 'How much a month reaches your goal', 'growth'),
    tool('Rent or buy', 'Compare both over twenty years', 'property'),
    tool('Tax regime', 'Old or new, for your payslip', 'taxes'),
    tool('Retirement', 'The sum that lets you stop', 'retirement'),
    tool('Cover check', 'How much insurance you need', 'insurance'),
  ],
  money: {
    main_title: 'Make your money go further',
    hubble: {
      title: 'Save',
      description: 'Up to 12% off gift cards for the shops you already use.',
      call_to_action: 'Browse gift cards',
      redirect_url: PARTNER_PAGE,
    },
    invest: {
      title: 'Invest',
      sections: [
        {
          title: 'Steady',
          description: 'For money that you need within three years.',
          cards: [card('Fixed deposits', 'bank', 'See rates'), card('Digital gold', 'gold', 'Buy gold')],
        },
        {
          title: 'Growing',
          description: 'For goals that are further away.',
          cards: [card('Index funds', 'funds', 'Start a SIP'), card('Global shares', 'world', 'Coming soon', false)],
        },
      ],
    },
  },
};

/** A club build without a feed, so that the app opens on the Money tab's own screen. */
export function club(state: State) {
  state.tabs = [
    { value: 'moneyZovizodi', label: 'Money' },
    { value: 'ziredaTools', label: 'Tools' },
    { value: 'tools', label: 'Tools' },
  ];
  state.metadata = { package_url: PACKAGE_PAGE };
}

/** The partner's pages need https, which the sample backend doesn't have: tests route this host to it. */
const COACHING_DOMAIN = 'coach.localhost';

export function coaching(state: State) {
  state.tabs = [
    { value: 'feed', label: 'Feed' },
    { value: 'devadave', label: 'Coach', domain: COACHING_DOMAIN },
  ];
}
