import { communityApi } from '@/api';
import { buildConfig } from '@/config/build';
import { getDeviceDetails, getNetworkDetails } from '@/platform/diagnostics';
import { os } from '@/platform/os';
import { tokenStorage } from '@/platform/tokenStorage';

import type { Lesson } from './lesson';

/** Alerts the team to a video that failed to play. Never rejects. */
export async function reportPlaybackError({ progressWatchApiObject, videoUrl }: Lesson, error: unknown) {
  const { courseId, moduleId, moduleLength, lessonId, type } = progressWatchApiObject ?? {};
  try {
    await communityApi.sendVideoNotPlayingAlertToSlack({
      courseId,
      moduleId,
      moduleLength,
      lessonId,
      type,
      error: true,
      message: typeof error === 'object' ? JSON.stringify(error) : error,
      netInfo: JSON.stringify(await getNetworkDetails()),
      videoURL: videoUrl,
      appVersion: buildConfig.versionName,
      os,
      deviceDetail: await getDeviceDetails(),
      userId: (await tokenStorage.fetchToken('userToken')) || undefined,
      packageName: buildConfig.applicationId,
    });
  } catch {
    // Not logged: the error contains the webhook URL, which is a secret.
  }
}
