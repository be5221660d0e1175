import type { FeedBanner } from '../../src/api/community/banners';
import type { CommunityAnswers } from '../answer';
import { banner } from '../pictures';
import { sectionsIn } from '../posts/feed';

const feedBanner = (name: Parameters<typeof banner>[0], target: object) =>
  ({
    id: `banner-${name}`,
    image: banner(name),
    spaces: ['space-markets'],
    show_list: false,
    ...target,
  }) as FeedBanner & { id: string };

export const sampleBanners = () => [
  feedBanner('course', {
    offering_type: 'course',
    offering: { _id: 'course-options', url_prefix: 'community.example/courses/', slug: 'options' },
  }),
  feedBanner('guidelines', { offering_type: 'community_guidelines', offering: {} }),
];

export const bannerAnswers: CommunityAnswers = {
  fetchFeedBanners: ({ space_id }, call) => ({ data: sectionsIn(space_id, call)?.banners ?? [] }),
};
