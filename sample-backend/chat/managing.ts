// What the creator of a channel or group does to its members and categories.
import type { AccountAnswers, Call } from '../answer';
import { ownChat } from '../offerings/chatRecords';
import { addMembers, changeData, removeMembers, setRole } from './changes';
import { refuse } from './store';

type OneMember = { channelID: string; selectedMember: string };

/**
 * Checks all ids before the caller changes anything, so one bad id stops the whole batch. The
 * membership check is also what `setRole` relies on, as it throws for strangers. The creator is a
 * member too, so they need the separate check to keep their role.
 */
function chatWith(call: Call, channelID: string, ids: string[]) {
  const chat = ownChat(call, channelID);
  if (ids.includes(chat.data.created_by_id)) refuse(400, "The owner's role can't be changed.");
  return ids.every((id) => chat.members.has(id)) ? chat : refuse(404, 'This person is no longer a subscriber.');
}

/**
 * Each promotion emits its own event. An empty list changes nothing and still succeeds.
 */
function addAdmins({ channelID, adminIDArray }: { channelID: string; adminIDArray: string[] }, call: Call) {
  const chat = chatWith(call, channelID, adminIDArray);
  for (const id of adminIDArray) setRole(call.state, chat, id, 'channel_moderator');
  return {};
}

const addAdmin = ({ channelID, selectedMember }: OneMember, call: Call) =>
  addAdmins({ channelID, adminIDArray: [selectedMember] }, call);

/**
 * Sets the plain role whatever the role was, so repeating it does no harm.
 */
function removeAdmin({ channelID, selectedMember }: OneMember, call: Call) {
  setRole(call.state, chatWith(call, channelID, [selectedMember]), selectedMember, 'channel_member');
  return {};
}

function removeMember({ channelID, selectedMember }: OneMember, call: Call) {
  removeMembers(call.state, chatWith(call, channelID, [selectedMember]), [selectedMember]);
  return {};
}

/**
 * Goes to `ownChat` directly, because `chatWith` would refuse people who haven't joined yet. Those
 * who have are skipped by `addMembers`.
 */
const addSubscribers: AccountAnswers['addSubscribersToChannel'] = ({ channelID, subcribersIDArray }, call) => {
  addMembers(call.state, ownChat(call, channelID), subcribersIDArray);
  return { channelID };
};

/**
 * Replaces the whole list of categories, so the caller has to send the old ones along.
 */
const addCategory: AccountAnswers['addCategoryToChannel'] = ({ channelID, categoryArray }, call) => {
  changeData(call.state, ownChat(call, channelID), { c_array: categoryArray });
  return {};
};

/**
 * Channels and groups share their handlers, as nothing in these depends on the chat's type.
 */
export const managingAnswers: AccountAnswers = {
  addAdminToChannel: addAdmin,
  addAdminToGroup: addAdmin,
  addAdminsToChannel: addAdmins,
  addAdminsToGroup: addAdmins,
  removeAdminFromChannel: removeAdmin,
  removeAdminFromGroup: removeAdmin,
  removeMemberFromChannel: removeMember,
  removeMemberFromGroup: removeMember,
  addSubscribersToChannel: addSubscribers,
  addSubscribersToGroup: addSubscribers,
  addCategoryToChannel: addCategory,
  addCategoryToGroup: addCategory,
};
