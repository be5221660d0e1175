/** Whether a check fails, and its message. */
type Check = [fails: boolean, message: string];

export const firstProblem = (checks: Check[]) => checks.find(([fails]) => fails)?.[1];

export const isAnyBlank = (...texts: (string | undefined)[]) => texts.some((text) => !text?.trim());

/** A composer's image. `url` is undefined until the image on show is uploaded. */
export type Picture = { url?: string; isUploading: boolean };

export const STILL_UPLOADING = 'Please wait, image upload is in process';
export const FIELDS_MISSING = 'Please fill all the required fields';
export const INVALID_URL = 'Please add a valid url';
export const NO_FEED = 'Please select at least one feed.';
