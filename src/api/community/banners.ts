import type { OfferingCardItem } from '../records';
import { type Data, type Empty, get, type InSpace, post } from '../row';

/** What a press on a banner opens. */
type BannerTarget =
  | {
      offering_type:
        'group_channels' | 'automation_group' | 'webinar' | 'course' | 'locked_message' | 'events' | 'ships';
      offering: OfferingCardItem & {
        url_prefix?: string;
        slug?: string;
        /** Where a package is sold. */
        redirection_url?: string;
        default_package_ref_code?: string;
      };
    }
  | { offering_type: 'community_guidelines' | 'course-list'; offering: Empty }
  | { offering_type: 'external'; offering: string };

export type FeedBanner = BannerTarget & {
  /** Missing while the banner is being added. */
  id?: string;
  image: string;
  /** The active space when the banner was saved. */
  space_id?: string;
  spaces: string[];
  /** The spaces that the last edit took it out of. */
  removed_spaces?: string[];
  /** True for "course-list". */
  show_list: boolean;
  is_purchased?: boolean;
};

export type SavedBanner = FeedBanner & { id: string };

export const bannerRows = {
  fetchFeedBanners: get<{ space_id?: string }, Data<SavedBanner[]>>('/api/community/v2/banner'),
  addFeedBannersV2: post<{ space_id?: string; feed_banner: [FeedBanner] }>('/api/community/v2/add/banner', {
    changes: ['feed'],
  }),
  /** `spaces` of the banner holds the active space alone. */
  deleteFeedBannersV2: post<InSpace & { feed_banner: [FeedBanner] }>('/api/community/v2/delete/banner', {
    changes: ['feed'],
  }),
  fetchBannersToSort: get<{ space_id: string }, Data<SavedBanner[]>>('/api/community/v2/space/banners'),
  /** `sort_order` counts from 1. */
  updateSortedBanners: post<
    InSpace & { offering_type: 'Banner'; offering_data: { _id: string; sort_order: number }[] }
  >('/api/community/my-products/rearrange-offerings', { changes: ['feed'] }),
};

/** Each also has a `V2` form for communities with feed spaces. */
export const bannerPairs = {
  /** Takes the whole list. */
  editFeedBanners: post<Partial<InSpace> & { feed_banner: FeedBanner[] }>('/api/community/edit/feed_banner', {
    changes: ['feed'],
  }),
};
