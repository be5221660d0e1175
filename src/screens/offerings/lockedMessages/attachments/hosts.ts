import type { IconName } from '@/components/icons';
import { showErrorToast } from '@/components/messages/toast';
import { showSnackbar } from '@/state/snackbar';

export type Host = {
  /** The maximum number of images, of videos and of files. Recordings have no limit. */
  limit: number;
  showMessage: (text: string) => void;
  imageIcon: IconName;
  /** Whether the picker is asked for a scaled-down video. */
  shrinksVideos: boolean;
  /** Whether a new audio entry gets a `duration`. */
  sendsDuration: boolean;
  noPermission: string;
  /** Shown when the recorder fails to start on Android. */
  startFailure?: string;
  pulseColor?: string;
};

/** How the attachment editor differs between the screens that contain it. */
export const hosts = {
  SendLockedMessage: {
    limit: 25,
    showMessage: showSnackbar,
    imageIcon: 'image',
    shrinksVideos: false,
    sendsDuration: true,
    noPermission: 'App does not have permission to record voice message',
    startFailure: 'Please try Again.',
  },
  EditLockedMessage: {
    limit: 5,
    showMessage: showSnackbar,
    imageIcon: 'camera',
    shrinksVideos: true,
    sendsDuration: false,
    noPermission: 'Zove does not have permission to record voice message',
    startFailure: 'Please try Again.',
  },
  FreeProduct: {
    limit: 25,
    showMessage: showErrorToast,
    imageIcon: 'camera',
    shrinksVideos: true,
    sendsDuration: true,
    noPermission: 'We does not have permission to record voice message',
    pulseColor: '#6a1b9a',
  },
} satisfies Record<string, Host>;
