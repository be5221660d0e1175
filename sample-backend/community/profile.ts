import type { FeedBanner } from '../../src/api/community/banners';
import type { CommunityDetails, CommunityProfile, CommunityTerms } from '../../src/api/community/communities';
import type { Tag } from '../../src/api/records';
import { type AccountAnswers, type CommunityAnswers, Refusal } from '../answer';
import { cover, LOGO } from '../pictures';
import type { State } from '../state';
import { keep } from '../uploads';
import { withIds } from './banners';

/** The name is in `state.community`. */
export type StoredProfile = Omit<CommunityProfile, 'name'> & { guidelines: string; addedTags: Tag[] };

/** A community made with the wizard. `terms` come with its last step. */
export type StartedCommunity = CommunityProfile & {
  _id: string;
  community_url_identifier: string;
  created_by: string;
  terms?: CommunityTerms;
};

export const COMMUNITY_IDENTIFIER = 'dravenholt';

export const sampleProfile = (): StoredProfile => ({
  description:
    'Long-term investing in plain words. Ishaan explains what moved the markets and why, and members help each other ' +
    'build a plan they can stick to. No tips, no hype.',
  category: ['Stock Market', 'Mutual Funds', 'Personal Finance'],
  community_pic: LOGO,
  community_banner_pic: cover('markets'),
  media_object: [
    { type: 'cover_video', video_url: '/media/video.mp4', thumbnail_url: cover('talk'), duration: 6 },
    { type: 'cover_image', image_url: cover('meetup') },
    { type: 'cover_image', image_url: cover('reading') },
  ],
  social_links: [{ type: 'instagram', url: 'https://instagram.example.org/dravenholt' }],
  guidelines: [
    '1. Be kind. Everybody was a beginner once.',
    '2. Say where you know it from: link the report or the filing.',
    '3. No tips, no promises of returns, no advertising.',
    '4. Never post account numbers or one-time codes.',
    'The full rules are at https://community.example/rules',
  ].join('\n\n'),
  addedTags: [],
});

const CATEGORIES = [
  'Stock Market',
  'Mutual Funds',
  'Personal Finance',
  'IPO Analysis',
  'Options Trading',
  'Real Estate',
  'Start-ups',
  'Careers',
];

function detailsOf(state: State): CommunityDetails {
  const { guidelines, addedTags: _tags, ...profile } = state.communityProfile;
  const { webinar_config, send_pn_to_creator_on_post, send_pn_to_moderator_on_post, hide_feed } = state.communityRules;
  return {
    ...profile,
    name: state.community.name,
    total_users: state.members.length,
    online_count: 37,
    config: { show_support_settings: true, chat_support_redirect_url: state.support.page },
    settings: { hide_feed },
    domain: 'community.example',
    webinar_config,
    send_pn_to_creator_on_post,
    send_pn_to_moderator_on_post,
    meta_data: {
      guidelines,
      is_company_needed_explicitly: state.showsCompanies,
      profile_label_colors: ['#1B7F3B', '#2457B8'],
    },
  };
}

export const pictureAnswers: AccountAnswers = {
  // Also answers `uploadcommunity_pic`, which has the same path.
  uploadLockedMessageImage: (form, call) => ({ picurl: keep(form, call) }),
};

export const profileAnswers: CommunityAnswers = {
  getCategories: () => ({
    data: { categories: CATEGORIES.map((value) => ({ key: value.toLowerCase().replace(/\W/g, '_'), value })) },
  }),

  getCommunityDetails(body, { state }) {
    const started = state.startedCommunities.find(({ _id, community_url_identifier }) =>
      'community_id' in body ? _id === body.community_id : community_url_identifier === body.community_url_identifier,
    );
    const creator = state.members.find(({ id }) => id === (started?.created_by ?? state.community.createdBy))!;
    return {
      data: {
        ...(started ? { ...started, total_users: 1, online_count: 1 } : detailsOf(state)),
        creator_profile: {
          first_name: creator.firstName,
          last_name: creator.lastName,
          profile_pic_url: creator.picture,
        },
      },
    };
  },

  createCommunity({ name, community_pic, community_url_identifier: wanted }, { state, member }) {
    const { startedCommunities } = state;
    const taken = ['taken', COMMUNITY_IDENTIFIER, ...startedCommunities.map((each) => each.community_url_identifier)];
    if (wanted && taken.includes(wanted)) {
      throw new Refusal(400, { message: { message: 'This link is taken. Please choose another one.' } });
    }
    const number = startedCommunities.length + 1;
    const community_data = { _id: `started-${number}`, community_url_identifier: wanted || `community_${number}` };
    const created_by = member().id;
    startedCommunities.push({ ...community_data, name, community_pic: community_pic ?? undefined, created_by });
    return { data: { community_data, creator_data: { _id: created_by } } };
  },

  // Also answers `editCommunityDetails`, which has the same path.
  editCommunityProfileDetails(sent, { state }) {
    const body = sent as typeof sent | CommunityTerms;
    if ('is_paid_community' in body) {
      const started = state.startedCommunities.find(({ _id }) => _id === body.community_id);
      if (!started) throw new Refusal(404, { message: 'There is no such community.' });
      started.terms = body;
    } else if ('feed_banner' in body) {
      state.feed.banners = withIds(body.feed_banner as FeedBanner[]);
    } else {
      const { _id, name, meta_data, ...profile } = body;
      state.community.name = name;
      Object.assign(state.communityProfile, profile, { guidelines: meta_data?.guidelines ?? '' });
    }
    return {};
  },

  addCommunityTags({ tags }, { state }) {
    state.communityProfile.addedTags = tags;
    return {};
  },

  editCommunityGuidelines({ guidelines }, { state }) {
    state.communityProfile.guidelines = guidelines;
    return {};
  },
};
