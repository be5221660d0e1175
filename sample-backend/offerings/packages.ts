import type { CommunityAnswers } from '../answer';
import { packageByCode, packageReply } from './packageRecords';
import { asOwner } from './sales';

export const packageSettingAnswers: CommunityAnswers = {
  fetchShipsByRefCode({ ref_code }, { state }) {
    const kept = packageByCode(state, ref_code);
    return { data: { ...packageReply(kept), is_active: kept.is_active, payment_options: kept.payment_options } };
  },

  addToPackages({ offering_id, ship_ids_to_add, ship_ids_to_remove }, call) {
    for (const kept of asOwner(call).packages) {
      const others = kept.offeringIds.filter((id) => id !== offering_id);
      if (ship_ids_to_add.includes(kept.id)) kept.offeringIds = [...others, offering_id];
      if (ship_ids_to_remove.includes(kept.id)) kept.offeringIds = others;
    }
    return {};
  },
};
