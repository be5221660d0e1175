import type { FeedBanner } from '../../src/api/community/banners';
import type { CommunityAnswers } from '../answer';
import { sectionsIn } from '../posts/feed';

const banner = (id: string, picture: number, target: object) =>
  ({
    id,
    image: `/media/picture-${picture}.jpg`,
    spaces: ['space-markets'],
    show_list: false,
    ...target,
  }) as FeedBanner & { id: string };

export const sampleBanners = () => [
  banner('banner-course', 2, {
    offering_type: 'course',
    offering: { _id: 'course-options', url_prefix: 'community.example/courses/', slug: 'options' },
  }),
  banner('banner-guidelines', 3, { offering_type: 'community_guidelines', offering: {} }),
];

export const bannerAnswers: CommunityAnswers = {
  fetchFeedBanners: ({ space_id }, call) => ({ data: sectionsIn(space_id, call)?.banners ?? [] }),
};
