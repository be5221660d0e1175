// What a facility offers on phones and in the browser alike.

export type Os = 'android' | 'ios';

export type DeviceInfo = {
  appVersion: string;
  bundleId: string;
  buildNumber: string;
  brand: string;
  name: string;
  osVersion: string;
  /** Names the model; `uniqueId` names this one phone. */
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
  /** What a picker gives in a browser. */
  file?: File;
};

export type PickedFile = LocalFile & {
  width: number;
  height: number;
  /** How long a video plays. */
  seconds?: number;
};

/** A photo or video of the phone's library. */
export type RecentItem = {
  /** An image view shows it by this. */
  id: string;
  isVideo: boolean;
  /** It may have to come from the cloud first. */
  fetchFile: () => Promise<PickedFile>;
};

export type PhotoLibrary = {
  /** The newest first; none where the member doesn't allow it. */
  recent: (most: number) => Promise<RecentItem[]>;
  save: (uri: string) => Promise<void>;
};

/** The microphone is on until `stop`, which gives the address of what it heard. */
export type Recording = { milliseconds: () => number; stop: () => Promise<string> };

export type Microphone = {
  isAllowed: () => Promise<boolean>;
  /** Asks the member, where they haven't decided yet. */
  ask: () => Promise<boolean>;
  record: () => Promise<Recording>;
};

/** How a picture is cut: round for faces, square, or not at all. */
export type Cut = 'round' | 'square' | 'none';

/** A part of a picture, in its own pixels. */
export type Area = { originX: number; originY: number; width: number; height: number };

/** Makes the body of every upload: a form with the one part "file". */
export type FileForm = (file: LocalFile) => Promise<FormData>;

/** Helps a browser with what a phone's player does by itself. */
export type BrowserVideo = {
  /** Without more than the address. */
  plays: (address: string) => boolean;
  /** `element` is the page's own. Gives the function that ends it. */
  attach: (element: unknown, address: string, onError: () => void) => () => void;
};

/** A link for others, with what to say about it. */
export type Shared = { title: string; message: string; url: string };

/** The support chat's own screens. */
export type SupportChat = { showConversations: () => void; showFAQs: () => void; resetUser: () => void };

/** What a sound tells while it is open. Times are in seconds; a duration that isn't known is 0. */
export type SoundListener = {
  onProgress: (position: number, duration: number) => void;
  /** Also when something else, such as a call, pauses it. */
  onPlayingChange: (isPlaying: boolean) => void;
  onEnd: () => void;
  onError: () => void;
};

export type Sound = { play: () => void; pause: () => void; close: () => void };

/** Gives a sound that waits for `play`. */
export type OpenSound = (address: string, listener: SoundListener) => Sound;

/** Somebody in the phone book, with the numbers as they were written down. */
export type PhoneBookContact = {
  id?: string | null;
  fullName?: string | null;
  givenName?: string | null;
  familyName?: string | null;
  phones: { number?: string | null }[];
};

/** Videos kept in the device's caches folder, from which the system may remove them. */
export type VideoFiles = {
  /** Gives the path once the whole file is there; fails when the server refuses. */
  download: (address: string, name: string) => Promise<string>;
  has: (path: string) => boolean;
};

/** For what covers the whole screen. Gives the function that ends it. */
export type FollowMouseAndKeys = (listener: {
  /** How far it was turned downwards, and where the pointer stands. */
  onWheel: (distance: number, x: number, y: number) => void;
  onArrow: (side: -1 | 1) => void;
}) => () => void;
