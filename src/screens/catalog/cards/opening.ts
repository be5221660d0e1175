import type { CourseCardItem } from '@/api/records';
import { sendEvent } from '@/state/analytics';
import { redirectToScreenFromURL } from '@/state/links/offeringLinks';
import { store } from '@/state/store';

import { type CardProps, linkOf, needsDisclaimer } from './cardRules';

export type CourseCardProps = CardProps<CourseCardItem> & { showDisclaimer?: () => void };

export function openCourse({ item, fromPurchases, showDisclaimer }: CourseCardProps) {
  if (showDisclaimer && needsDisclaimer(store.getState().communityMetadata, item, fromPurchases)) showDisclaimer();
  else void redirectToScreenFromURL(linkOf(item), {}, item, fromPurchases);
}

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
