import { communityApi } from '@/api';
import { buildConfig } from '@/config/build';
import { openAnalytics } from '@/platform/analytics';
import { afterFirstPost } from '@/platform/firstPost';

import { session } from './auth/session';

/** Allows each value to be undefined. */
type Known<T> = { [K in keyof T]: T[K] | undefined };

type OnPhone = { loggedIn: true; mode: 'mobile'; platform: string };

type PageOpened<Id extends string> = ({ refCode: string } | Record<Id, string>) & OnPhone;

type LockedMessageOpened = OnPhone & { refcode: string };

/** Every tracked event and its properties. */
type Events = {
  'Opened Side Panel Item': { Item: string };
  'Opened Plugin': { Plugin: string };
  'Opened News article': Known<{ Link: string }>;
  'Post in Feed': { Time: string; Type: string };
  'Opened Course': Known<{
    CourseId: string;
    Title: string;
    Duration: number;
    Language: string;
    PreviewPic: string;
    CompletionPercent: number;
  }>;
  'Course Open As Course Craetor': PageOpened<'courseID'>;
  'Course Open after purchase': PageOpened<'courseID'>;
  'Course Open before purchase': PageOpened<'courseID'>;
  'Opened Module': Known<{
    Title: string;
    Duration: number;
    TotalLessons: number;
    TotalLessonsCompleted: number;
    Badge: object;
  }>;
  'Opened Episode': Known<{
    Title: string;
    Status: string;
    ModuleId: string;
    CourseId: string;
    CurrentProgress: number;
    Duration: number;
    MaxCurrentProgress: number;
  }>;
  'Download Tool': Known<{ FileURL: string; LessonTitle: string }>;
  'Talk to expert': Known<{ RedirectionURL: string; LessonTitle: string }>;
  'Opened Tool': { Tool: string };
  'Opened Bottomtab': { Tab: 'Academy' | 'Money' };
  'Opened Money Item': { Item: 'Hubble' } | ({ Item: 'Invest' } & Known<{ Type: string }>);
  'Webinar Open as Craetor': PageOpened<'webinarID'>;
  'Webinar Open after purchase': PageOpened<'webinarID'>;
  'Webinar Open before purchase': PageOpened<'webinarID'>;
  'Locked Message Open After Purchase': LockedMessageOpened;
  'Locked Message Open As Message Creator': LockedMessageOpened;
  'Locked Message Open Public Expired': LockedMessageOpened;
  'Locked Message Open Expired But Not Public': LockedMessageOpened;
  'Locked Message Open As Non Purchased': LockedMessageOpened;
  'Add another Locked Message': Record<string, never>;
  'Share Promo Code': OnPhone & { refcode?: string; item: object };
  'Opened Webinar Recording': { Refcode: string; Title: string; Panelist: unknown[]; Recording: number };
};

let client: Promise<Awaited<ReturnType<typeof openAnalytics>> | undefined> | undefined;

/** Loads the analytics client only if the build has a licence code. */
function openClient() {
  if (buildConfig.WEGLicenseCode !== 'not_exists')
    client ??= afterFirstPost()
      .then(openAnalytics)
      .catch(() => undefined);
  return client;
}

/** Fire and forget: analytics must never block or break a screen. */
async function withService(message: (service: NonNullable<Awaited<typeof client>>) => unknown) {
  try {
    const service = await openClient();
    if (service) await message(service);
  } catch {
    // Analytics errors don't concern the user.
  }
}

export const sendUserLogin = (userId = '') => void (userId && withService(({ user }) => user.login(userId)));

const text = (value: unknown) => String(value ?? '');

export const sendUserDetails = (community_id = '') =>
  withService(async ({ user }) => {
    const member = session.get()?.member;
    const { data } = await communityApi.getFollowerDataAnalytics({ community_id });
    // Ignore a response that arrives after sign-out: it would be attributed to the next member.
    if (!Object.keys(data).length || session.get()?.member !== member) return;
    const { first_name, last_name, company, phone_number, email, ...others } = data;
    user.setFirstName(text(first_name));
    user.setLastName(text(last_name));
    user.setCompany(text(company));
    user.setPhone(text(phone_number));
    user.setEmail(text(email));
    for (const [name, value] of Object.entries(others)) user.setAttribute(name, value);
    user.setDevicePushOptIn(true);
  });

export const sendUserLogout = () => void withService(({ user }) => user.logout());

export const sendEvent = <K extends keyof Events>(name: K, attributes: Events[K]) =>
  void withService((service) => service.track(name, attributes));
