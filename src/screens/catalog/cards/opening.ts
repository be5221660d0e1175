import type { CourseCardItem } from '@/api/records';
import { sendEvent } from '@/state/analytics';
import { redirectToScreenFromURL, type ShowDisclaimer } from '@/state/links/offeringLinks';

import { type CardProps, linkOf } from './cardRules';

export type CourseCardProps = CardProps<CourseCardItem> & { showDisclaimer?: ShowDisclaimer };

export const openCourse = ({ item, fromPurchases, showDisclaimer }: CourseCardProps) =>
  void redirectToScreenFromURL(linkOf(item), {}, item, fromPurchases, showDisclaimer);

export function openAndTrackCourse(props: CourseCardProps) {
  const { id, title, duration, language, preview_pic, course_completion_percent } = props.item;
  openCourse(props);
  sendEvent('Opened Course', {
    CourseId: id,
    Title: title,
    Duration: duration,
    Language: language,
    PreviewPic: preview_pic,
    CompletionPercent: course_completion_percent,
  });
}
