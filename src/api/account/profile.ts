import type { Faq } from '../records';
import { post, read, upload } from '../row';

export type ProfileIntro =
  { type: 'images'; imagesArray: { uri: string; imgid: string | number }[] } | { type: 'video'; video: string | null };

/** An entry without content is null. */
export type Bio = {
  user_location: string | null;
  /** Old records hold a single string. */
  user_website: string[] | string | null;
  user_description: string | null;
  user_bio: string | null;
  user_instagram: string | null;
  user_facebook: string | null;
  user_linkedIn: string | null;
  user_tiktok: string | null;
  user_twitter: string | null;
  user_youtube: string | null;
  user_featured_in: { image: string; url: string }[] | null;
  user_testimonials: { image?: string; text: string; reviewerName: string; reviewerSubtitle: string }[] | null;
  user_gallery: { uri: string; imgid: string | number }[] | null;
  user_faq: Faq[] | null;
};

export type LandingPage = {
  f_n: string | null;
  l_n: string | null;
  /** false if unset, like `u_n`. */
  p_pic: string | false;
  u_n: string | false;
  bio_obj: Bio;
};

type SavedProfile = { userFn?: string; userLn?: string; userPic?: string; userName?: string; message?: string };

export const profileRows = {
  checkUserNameAvailability: read<{ u_n: string }>('/api/account/checkusername'),
  uploadUserProfilePic: upload<{ picurl: string }>('/api/account/userpicupload'),
  uploadUserIntroVideo: upload<{ videourl: string }>('/api/account/uploaduserintrovideo'),
  uploadUserIntroPic: upload<{ picurl: string }>('/api/account/uploaduserintropic'),
  uploadProfileIntroSettings: post<ProfileIntro>('/api/account/uploadprofileintrosettings', { changes: ['people'] }),
  updateUserProfileDetails: post<LandingPage, SavedProfile>('/api/account/edituserprofile', { changes: ['people'] }),
  fetchUserProfileWithChannels: read('/api/account/fetchuserprofilewithchannels'),
};
