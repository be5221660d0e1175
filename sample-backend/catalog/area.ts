import { cast } from '../account/cast';
import { withMetadata } from '../account/settings';
import type { Area } from '../area';
import { isPaid } from '../chat/store';
import { keptGroup, purchaseOf } from '../offerings/groupRecords';
import type { State } from '../state';
import { catalogAnswers } from './products';
import { summaryAnswers } from './summary';

export type CatalogSlice = object;

/** Replaces the WhatsApp and Telegram groups with `count` numbered ones, all bought by the reader. */
export function numberGroups(state: State, count: number) {
  state.automationGroups = Array.from({ length: count }, (_, index) => {
    const kind = index % 2 ? 'telegram_group' : 'whatsapp_group';
    const group = keptGroup(`circle-${index + 1}`, kind, { c_n: `Study circle ${index + 1}` });
    group.buyers[cast.kabir] = purchaseOf(group, group.c_plan_array![0]!);
    return group;
  });
}

export const catalogArea = {
  seed: () => ({}),
  accountAnswers: [summaryAnswers],
  communityAnswers: [catalogAnswers],
  states: {
    manyPurchases: (state) => numberGroups(state, 45),
    mergedEvents: withMetadata({ events_details: { merge_events_webinars: true } }),
    academyTab(state) {
      state.tabs = [
        { value: 'feed', label: 'Feed' },
        { value: 'offerings', label: 'Offerings', template_name: 'crestvane_offerings' },
        { value: 'premium', label: 'Academy', show_purchases_offerings: true },
      ];
    },
    nothingForSale(state) {
      const { packages, courses, webinars, events, automationGroups, services, spaces } = state;
      const lists = [packages, courses, webinars, events, automationGroups, services, spaces];
      for (const list of [...lists, state.cohorts, state.lockedMessages, state.freeProducts, state.externalOfferings])
        list.length = 0;
      for (const [key, chat] of state.chat.chats) if (isPaid(chat)) state.chat.chats.delete(key);
    },
  },
} satisfies Area<CatalogSlice>;
