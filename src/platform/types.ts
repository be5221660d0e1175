// Types shared by the native and web implementations.

export type Os = 'android' | 'ios';

export type DeviceInfo = {
  appVersion: string;
  bundleId: string;
  buildNumber: string;
  brand: string;
  name: string;
  osVersion: string;
  /** `deviceId` identifies the model; `uniqueId` identifies this device. */
  deviceId: string;
  uniqueId: () => Promise<string>;
};

export type KeyValueStorage = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
};

/** A file that the member picked or recorded. */
export type LocalFile = {
  uri: string;
  name: string;
  type: string;
  /** In bytes, where the picker knows it. */
  size?: number;
  /** Set by pickers in browsers. */
  file?: File;
};

export type PickedFile = LocalFile & {
  width: number;
  height: number;
  /** A video's duration. */
  seconds?: number;
};

/** A picker that was open when the app ended. */
export type UnfinishedPick = { at: number; place?: unknown; photo?: PickedFile };

/** A photo or video of the phone's library. */
export type RecentItem = {
  /** Can be used as an image source. */
  id: string;
  isVideo: boolean;
  /** May have to download the file from the cloud first. */
  fetchFile: () => Promise<PickedFile>;
};

export type PhotoLibrary = {
  /** Newest first; empty without permission. */
  recent: (most: number) => Promise<RecentItem[]>;
  save: (uri: string) => Promise<void>;
};

/** The microphone is on until `stop`, which returns the recording's URI. */
export type Recording = { milliseconds: () => number; stop: () => Promise<string> };

export type Microphone = {
  isAllowed: () => Promise<boolean>;
  /** Prompts for permission if the user hasn't decided yet. */
  ask: () => Promise<boolean>;
  record: () => Promise<Recording>;
};

/** The crop shape: round for profile pictures, square, or none. */
export type Cut = 'round' | 'square' | 'none';

/** A region of an image, in image pixels. */
export type Area = { originX: number; originY: number; width: number; height: number };

/** Returns the address of a picked document that lasts until the system clears the cache. */
export type LocalCopy = (document: { uri: string; name: string }) => Promise<string>;

/** Builds an upload's body: multipart form data with a single "file" part. */
export type FileForm = (file: LocalFile) => Promise<FormData>;

export type UploadRequest = {
  address: string;
  headers: Record<string, string>;
  signal?: AbortSignal;
  onProgress: (progress: { loaded: number; total: number }) => void;
};

/** Sends a form with a large file from the disk. Undefined if the form can be sent as it is. */
export type DiskUpload = (
  form: FormData,
  request: UploadRequest,
) => Promise<{ status: number; body: string; headers: Record<string, string> }> | undefined;

/** Browser workarounds for what native video players do by themselves. */
export type BrowserVideo = {
  /** True if the player can play this URL directly. */
  plays: (address: string) => boolean;
  /** `element` is the DOM element. Returns the cleanup function. */
  attach: (element: unknown, address: string, onError: () => void) => () => void;
};

/** A link to share, with its title and message. */
export type Shared = { title: string; message: string; url: string };

/** The options of the payment gateway's checkout. */
export type CheckoutOptions = {
  name: string;
  currency: string | null;
  key: string | null;
  order_id: string | null;
  prefill: { email: string; contact: string; name: string };
  theme: { color: string };
};

/** The gateway's proof of a payment, for the backend to verify. */
export type PaymentReceipt = { razorpay_payment_id: string; razorpay_order_id?: string; razorpay_signature?: string };

/** Opens the checkout for an order. Never rejects. */
export type Pay = (
  options: CheckoutOptions,
) => Promise<{ outcome: 'paid'; receipt: PaymentReceipt } | { outcome: 'cancelled' | 'failed' | 'unopened' }>;

/** The support chat's own screens. */
export type SupportChat = { showConversations: () => void; showFAQs: () => void; resetUser: () => void };

/** Callbacks of an open sound. Times are in seconds; an unknown duration is 0. */
export type SoundListener = {
  onProgress: (position: number, duration: number) => void;
  /** Also called when something external, such as a call, pauses the sound. */
  onPlayingChange: (isPlaying: boolean) => void;
  onEnd: () => void;
  onError: () => void;
};

export type Sound = { play: () => void; pause: () => void; close: () => void };

/** Returns a sound that is paused until `play` is called. */
export type OpenSound = (address: string, listener: SoundListener) => Sound;

/** A device contact, with its phone numbers as entered. */
export type PhoneBookContact = {
  id?: string | null;
  fullName?: string | null;
  givenName?: string | null;
  familyName?: string | null;
  phones: { number?: string | null }[];
};

/** Videos in the device's cache directory, which the OS may purge. */
export type VideoFiles = {
  /** Resolves to the path once the download completes; rejects on an HTTP error. */
  download: (address: string, name: string) => Promise<string>;
  has: (path: string) => boolean;
  /** Deletes the oldest videos, except those at `kept`, until the rest takes at most `mostBytes`. */
  shrink: (mostBytes: number, kept: string[]) => void;
};

/** Listens for mouse wheel and arrow keys in full-screen views. Returns the unsubscribe function. */
export type FollowMouseAndKeys = (listener: {
  /** Called with the downward scroll distance and the pointer position. */
  onWheel: (distance: number, x: number, y: number) => void;
  onArrow: (side: -1 | 1) => void;
  /** Called with 1 for the down arrow. */
  onVerticalArrow?: (side: -1 | 1) => void;
}) => () => void;
