import type { Testimonial } from '../../src/api/community/testimonials';
import type { CommunityAnswers } from '../answer';
import { cover, type Face, portrait } from '../pictures';
import { sectionsIn } from '../posts/feed';
import { minutesAgo } from '../posts/store';

const testimonial = (
  face: Face,
  name: string,
  designation: string,
  text: string,
  more: Partial<Testimonial> = {},
): Testimonial => ({
  id: `testimonial-${name}`,
  foreign_id: `testimonial-${name}`,
  community_id: '',
  space_id: 'space-markets',
  spaces: ['space-markets'],
  text,
  rating: 5,
  media: [],
  user_obj: { name, designation, profile_pic: portrait(face) },
  created_at: minutesAgo(9000),
  approval_datetime: minutesAgo(8000),
  ...more,
});

export const sampleTestimonials = () => [
  testimonial(
    'nisha',
    'Nisha Verma',
    'Architect',
    'I used to buy whatever was in the news. Now I have a plan, and I sleep through the red days.',
  ),
  testimonial('farhan', 'Farhan Ali', 'Teacher', 'My first year, in one minute.', {
    media: [{ url: '/media/video.mp4', thumbnail_url: cover('growth'), media_type: 'video/mp4' }],
  }),
  testimonial('sana', 'Sana Qureshi', 'Runs a bakery', 'The holiday that the savings plan paid for.', {
    rating: 4,
    media: [{ url: cover('retirement'), media_type: 'image/webp' }],
  }),
];

export const testimonialAnswers: CommunityAnswers = {
  fetchTestimonials({ space_id, limit }, call) {
    const all = sectionsIn(space_id, call)?.testimonials ?? [];
    return { data: { data: { results: all.slice(0, Number(limit)), live_count: all.length, submissions_count: 0 } } };
  },
};
