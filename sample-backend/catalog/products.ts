// What the creator offers, as the pickers of banners and pushes list it.
import type { OfferingListKind } from '../../src/api/community/catalog';
import type { OfferingCardItem } from '../../src/api/records';
import type { Page } from '../../src/api/row';
import type { Call, CommunityAnswers } from '../answer';
import { isPaid } from '../chat/store';
import { pageOf } from '../network/people';
import { recordOf } from '../offerings/chatRecords';
import { LOCKED_PREFIX } from '../offerings/lockedRecords';
import { packageReply } from '../offerings/packageRecords';
import { OFFERING_HOST } from '../offerings/sales';

const item = (id = '', url_prefix = '', slug = '', more: OfferingCardItem) => ({
  id,
  _id: id,
  url_prefix,
  slug,
  ...more,
});

function productsOf({ state, member }: Call) {
  return {
    group_channels: [...state.chat.chats.values()].filter(isPaid).map((chat) => {
      const { _id, c_url_prefix, c_url_identifier, c_n } = recordOf(state, chat, member());
      return item(_id, c_url_prefix, c_url_identifier, { name: c_n, type: chat.data.type });
    }),
    automation_group: state.automationGroups.map(({ _id, c_url_identifier, c_n, c_type }) =>
      item(_id, `${OFFERING_HOST}/g/`, c_url_identifier, { name: c_n, type: c_type }),
    ),
    webinar: state.webinars.map(({ _id, c_url_identifier, title }) =>
      item(_id, `${OFFERING_HOST}/webinar/`, c_url_identifier, { title }),
    ),
    course: state.courses.map(({ _id, c_url_identifier, title }) =>
      item(_id, `${OFFERING_HOST}/courses/`, c_url_identifier, { title }),
    ),
    locked_message: state.lockedMessages.map(({ id, locked_message_refcode, visible_message_text }) =>
      item(id, LOCKED_PREFIX, locked_message_refcode, { teaser_text: visible_message_text }),
    ),
    one_v_one: state.services.map(({ _id, code, name }) =>
      item(_id, `${OFFERING_HOST}/ishaan/service/`, code, { name }),
    ),
    ships: state.packages.map((kept) => packageReply(kept)),
  };
}

/** An empty list of kinds means all of them. */
export const productsByKind = (kinds: OfferingListKind[], page: Page, call: Call) =>
  Object.fromEntries(
    Object.entries<OfferingCardItem[]>(productsOf(call))
      .filter(([kind]) => !kinds.length || kinds.includes(kind as OfferingListKind))
      .map(([kind, all]) => [kind, { items: pageOf(all, page), has_next: all.length > page.offset + page.limit }]),
  );

export const packageAnswers: CommunityAnswers = {
  fetchPackages: (page, { state: { packages } }) => ({
    data: pageOf(packages, page).map((kept) => packageReply(kept)),
    has_next: packages.length > page.offset + page.limit,
  }),
};
