import { CameraRefused } from '@/platform/media';
import { WENT_WRONG } from '@/state/community/requests';

export const errorText = (error: unknown) => (error instanceof Error && error.message) || WENT_WRONG;

export function cameraErrorText(error: unknown) {
  if (error instanceof CameraRefused) return 'Permission not satisfied';
  const { code = '' } = error as { code?: string };
  return /CAMERA_UNAVAILABLE|MISSING_ACTIVITY/.test(code) ? 'Camera not available on device' : errorText(error);
}
