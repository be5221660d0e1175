/** The differences between creating and editing a post. */
export type Mode = {
  title: string;
  button: string;
  uploaded: string;
  /** Shown for status 500 and for network errors. */
  uploadFailed: string;
  uploadError: string;
  tooManyPhotos: string;
  /** Android only. */
  cannotRecord: string;
  longestVideo?: { seconds: number; refusal: string };
  sendsOrientation?: boolean;
  writesAfterCamera?: boolean;
};

export const COMPOSING: Mode = {
  title: 'Share a Post',
  button: 'Post',
  uploaded: 'media upload successful!',
  uploadFailed: 'Media upload failed, Please try again.',
  uploadError: 'Error occurred while uploading media, please try again',
  tooManyPhotos: 'Max 25 photos are allowed to post at a time',
  cannotRecord: 'Please try again, after adding media permissions',
  sendsOrientation: true,
  writesAfterCamera: true,
};

export const EDITING: Mode = {
  title: 'Edit Post',
  button: 'Save',
  uploaded: 'Upload successful!',
  uploadFailed: 'Media upload failed.',
  uploadError: 'Error occurred while uploading, please try again',
  tooManyPhotos: 'Max 25 photos are allowed in a Post',
  cannotRecord: 'Please try Again.',
  longestVideo: { seconds: 60, refusal: 'Max video duration is 1 min' },
};
