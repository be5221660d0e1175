import type { PersonName } from '../records';
import { type Data, get, type Page, post, read } from '../row';

export type SocialLink = { type: string; url?: string | null };
type Address = { location: string | null; full_address: string | null };

export type MemberProfile = Partial<PersonName> & {
  user_name?: string;
  login_email?: string;
  phone_number?: string;
  description?: string;
  address?: Partial<Address>;
  interests?: string[];
  social_links?: SocialLink[];
  user_cv?: string;
  company?: string;
  designation?: string;
  score?: number;
  coin_details?: { name?: string; image?: string };
  is_premium_member?: boolean;
  is_paid_user?: boolean;
  is_creator_profile?: boolean;
  joined_community_at?: string;
  last_seen?: string;
  /** Defaults to true, like `show_user_social_link`. */
  show_user_cv?: boolean;
  show_user_social_link?: boolean;
  /** True only on the viewer's own profile. */
  can_edit?: boolean;
  created_at?: string;
  badges?: { active_url?: string; name?: string }[];
};

/** The interests step sends `interests` alone. */
export type ProfileEdit = {
  profile_pic_url?: string | false;
  user_name?: string | false;
  first_name?: string | null;
  last_name?: string | null;
  email?: string | null;
  social_links?: SocialLink[];
  description?: string | null;
  address?: Address;
  user_cv?: string;
  interests?: string[];
  company?: string;
  designation?: string;
};

export type PurchaseKind = 'ship' | 'course' | 'channel';

export type ProfilePurchaseItem = {
  title: string;
  createdAt: string;
  /** Expiry of a package or course; groups and channels use `end_at`. */
  actual_expiry_on?: string;
  end_at?: string;
  is_lifetime?: boolean;
  assets?: { logo?: string };
  type?: 'zove_channel' | 'zove_group' | 'telegram_channel' | 'telegram_group' | 'whatsapp_group';
};

export const profileRows = {
  addUserDetails: post<{ f_n: string; l_n: string; p_pic: string | null }, Data<{ profile_obj: Partial<PersonName> }>>(
    '/api/community/follower/update_firstname',
    { changes: ['people'], via: 'apiClient' },
  ),
  /** Without `user_id`, returns the member's own profile. */
  getUserProfileDetails: read<{ community_id: string; user_id?: string }, Data<MemberProfile>>(
    '/api/community/follower/profile',
    { via: 'apiClient' },
  ),
  updateUserProfileDetails: post<
    { community_id: string; profile_obj: ProfileEdit },
    Data<{ profile_obj: Partial<PersonName> & { user_name?: string } }>
  >('/api/community/follower/update_profile', { changes: ['people'] }),
  getInterests: get<void, Data<{ key?: string; value: string }[]>>('/api/community/getCommunityIntersts', {
    via: 'apiClient',
  }),
  getUserProfileOfferings: read<
    Page & { community_id: string; user_id?: string; offering_type: [PurchaseKind] },
    Partial<Record<PurchaseKind, { items: ProfilePurchaseItem[]; has_next: boolean }>>
  >('/api/community/user-purchases/consolidate', { via: 'apiClient' }),
};
