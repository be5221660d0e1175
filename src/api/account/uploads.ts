import type { Faq } from '../records';
import { post, upload } from '../row';

/** With `parseUrlOnFrontEnd` the file's name is the last segment of `url` without its first 20 characters. */
type UploadedDocument = { url: string; parseUrlOnFrontEnd?: boolean };

export type ProfileIntro =
  { type: 'images'; imagesArray: { uri: string; imgid: string | number }[] } | { type: 'video'; video: string | null };

/** An entry without content is null. */
export type Bio = {
  user_location: string | null;
  /** Old records hold a single one as a text. */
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
  /** false where there is none, as for the user name. */
  p_pic: string | false;
  u_n: string | false;
  bio_obj: Bio;
};

type SavedProfile = { userFn?: string; userLn?: string; userPic?: string; userName?: string; message?: string };

type PrivacySettings = {
  /** The account is public and shows in search. */
  p_global_flag: boolean;
  /** The member shows in the contact lists of people who have the number. */
  p_contact_flag: boolean;
};

export const uploads = {
  uploadChannelLogo: upload<{ logourl: string }>('/api/account/logouploadchannel'),
  uploadGroupLogo: upload<{ logourl: string }>('/api/account/logouploadgroup'),
  uploadUserProfilePic: upload<{ picurl: string }>('/api/account/userpicupload'),
  uploadUserIntroVideo: upload<{ videourl: string }>('/api/account/uploaduserintrovideo'),
  uploadUserIntroPic: upload<{ picurl: string }>('/api/account/uploaduserintropic'),
  uploadChatPic: upload('/api/account/uploadchatpic'),
  uploadUserPANPic: upload('/api/account/uploaduserpanpic'),
  uploadLockedMessageImage: upload<{ picurl: string }>('/api/account/uploadlockedmessageimage'),
  uploadLockedMessageFile: upload<UploadedDocument>('/api/account/uploadlockedmessagefile'),
  uploadLockedMessageVideo: upload('/api/account/uploadlockedmessagevideo'),
  uploadLockedMessageAudio: upload<{ audiourl: string }>('/api/account/uploadlockedmessageaudio'),
  uploadWhatsAppChatImage: upload('/api/account/uploadwhatsappchatimage'),
  uploadWhatsAppChatFile: upload('/api/account/uploadwhatsappchatfile'),
  uploadWhatsAppChatVideo: upload('/api/account/uploadwhatsappchatvideo'),
  uploadUserDirectMessageSettings: post('/api/account/uploaduserdirectmessagesettings'),
  uploadProfileIntroSettings: post<ProfileIntro>('/api/account/uploadprofileintrosettings'),
  updateUserProfileDetails: post<LandingPage, SavedProfile>('/api/account/edituserprofile'),
  updateFreshChatToken: post('/api/account/updatefreshchattoken'),
  updateAccountSettings: post<PrivacySettings>('/api/account/edituseraccountsettings'),
  fetchUserProfileWithChannels: post('/api/account/fetchuserprofilewithchannels'),
};
