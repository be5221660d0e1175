import { type Data, get, type Page, post } from '../row';

export type TestimonialMedia = { url: string; thumbnail_url?: string; media_type: string };

export type TestimonialAuthor = { name: string; designation: string; profile_pic: string };

export type Testimonial = {
  id: string;
  community_id: string;
  space_id: string;
  spaces: string[];
  foreign_id: string;
  text: string;
  rating: number;
  media: TestimonialMedia[];
  user_obj?: TestimonialAuthor;
  created_at: string;
  /** Empty until approved. */
  approval_datetime: string;
};

export type TestimonialPage = { results: Testimonial[]; live_count: number; submissions_count: number };

export type UploadedMedia = TestimonialMedia & {
  name: string;
  path: string;
  size?: number;
  id: '';
  upload_state: 'uploaded';
  progress: 100;
};

export type TestimonialDraft = {
  space_id?: string | null;
  spaces: [];
  media: [UploadedMedia] | [];
  text: string;
  rating: number;
  user: TestimonialAuthor;
};

export const testimonialRows = {
  /** Without `show_submissions`, returns the published ones. */
  fetchTestimonials: get<Page & { space_id?: string; show_submissions?: boolean }, Data<Data<TestimonialPage>>>(
    '/api/community/v2/testimonial',
  ),
  /** Succeeded only if `message` is "success". */
  createTestimonial: post<TestimonialDraft, { message?: string }>('/api/community/v2/add/testimonial', {
    changes: ['testimonials'],
  }),
  removeTestimonials: post<Pick<Testimonial, 'community_id' | 'space_id' | 'foreign_id'> & { testimonial_id: string }>(
    '/api/community/v2/delete/testimonial',
    { changes: ['testimonials'] },
  ),
  approveTestimonials: post<Pick<Testimonial, 'space_id' | 'spaces'> & { testimonial_id: string }>(
    '/api/community/v2/approve/testimonial',
    { changes: ['testimonials'] },
  ),
};
