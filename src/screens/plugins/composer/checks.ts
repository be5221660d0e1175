export const STILL_UPLOADING = 'Please wait, image upload is in process';
export const FIELDS_MISSING = 'Please fill all the required fields';
export const INVALID_URL = 'Please add a valid url';
export const NO_FEED = 'Please select at least one feed.';
