import type { MemberProfile } from '../../src/api/community/profile';
import { type AccountAnswers, type CommunityAnswers, orNull, Refusal } from '../answer';
import { addMembers } from '../chat/changes';
import { findChat } from '../chat/store';
import { keep } from '../uploads';
import type { Member } from './members';

const profileOf = ({ firstName, lastName, picture, email, phone, userName, profile }: Member): MemberProfile => ({
  first_name: firstName,
  last_name: orNull(lastName),
  profile_pic_url: picture,
  user_name: userName,
  login_email: email,
  phone_number: phone,
  ...profile,
});

export const accountAnswers: AccountAnswers = {
  checkUserNameAvailability({ u_n }, { state: { members }, member }) {
    if (members.some((other) => other !== member() && other.userName === u_n)) throw new Refusal(409, {});
    return {};
  },

  updateUserProfileDetails({ f_n, l_n, p_pic, u_n, bio_obj }, { member }) {
    const self = member();
    self.firstName = f_n ?? '';
    self.lastName = l_n ?? '';
    self.picture = p_pic || '';
    self.userName = u_n || '';
    self.landingPage = bio_obj;
    return { userFn: self.firstName, userLn: self.lastName, userPic: self.picture, userName: self.userName };
  },

  updateAccountSettings(privacy, { member }) {
    member().privacy = privacy;
    return {};
  },

  uploadProfileIntroSettings(intro, { member }) {
    member().intro = intro;
    return {};
  },

  uploadUserProfilePic: (form, call) => ({ picurl: keep(form, call) }),
  uploadUserIntroPic: (form, call) => ({ picurl: keep(form, call) }),
  uploadUserIntroVideo: (form, call) => ({ videourl: keep(form, call) }),
};

export const profileAnswers: CommunityAnswers = {
  getCommunities(_body, { state: { communities, startedCommunities }, member }) {
    const started = startedCommunities
      .filter(({ created_by }) => created_by === member().id)
      .map(({ _id: id, name, community_pic: pic }) => ({ communityDetails: { id, name, pic }, role_name: 'ADMIN' }));
    return { data: [...communities, ...started] };
  },

  getAllActiveLogins: (_body, { state: { logins } }) => ({
    sessions: {
      current: {
        device_info: { device_make: 'Fairphone', os_name: 'Android' },
        location: { city: 'Pune', state: 'Maharashtra' },
        createdAt: '2026-12-01T08:00:00.000Z',
      },
      old: [
        {
          browser_info: { name: 'Firefox', os: { family: 'Linux' } },
          location: { city: 'Mumbai', state: 'Maharashtra' },
          createdAt: '2026-11-20T17:30:00.000Z',
        },
        { platform: 'ios', createdAt: '2026-10-02T06:05:00.000Z' },
      ].slice(0, logins.active - 1),
    },
  }),

  logoutFromAllDevices(_body, { state: { logins } }) {
    logins.active = 1;
    return {};
  },

  getUserProfileDetails({ user_id }, { state: { members }, member }) {
    const found = user_id ? members.find(({ id }) => id === user_id) : member();
    if (!found) throw new Refusal(404, { message: 'This member has left.' });
    const isSelf = found === member();
    const last_seen = isSelf ? new Date().toISOString() : found.profile.last_seen;
    return { data: { ...profileOf(found), last_seen, can_edit: isSelf } };
  },

  getUserProfileOfferings({ user_id, offering_type: [kind], limit, offset }, { state: { purchases }, member }) {
    const all = purchases[user_id ?? member().id]?.[kind] ?? [];
    return { [kind]: { items: all.slice(offset, offset + limit), has_next: all.length > offset + limit } };
  },

  updateUserProfileDetails({ profile_obj }, { member }) {
    const self = member();
    const { first_name, last_name, profile_pic_url, user_name, email: _typed, ...rest } = profile_obj;
    if (first_name !== undefined) self.firstName = first_name ?? '';
    if (last_name !== undefined) self.lastName = last_name ?? '';
    if (profile_pic_url !== undefined) self.picture = profile_pic_url || '';
    if (user_name !== undefined) self.userName = user_name || '';
    const { description = self.profile.description } = rest;
    self.profile = { ...self.profile, ...rest, description: orNull(description) };
    return { data: { profile_obj: profileOf(self) } };
  },

  addUserDetails({ f_n, l_n, p_pic }, { state, member }) {
    const self = member();
    Object.assign(self, { firstName: f_n, lastName: l_n, picture: p_pic ?? '' });
    // New members start in these two chats.
    for (const chat of ['channel-public', 'group-open'].map((id) => findChat(state, id))) {
      if (chat) addMembers(state, chat, [self.id]);
    }
    return { data: { profile_obj: profileOf(self) } };
  },

  getInterests: (_query, { state: { interests } }) => ({ data: interests.map((value) => ({ key: value, value })) }),
};
