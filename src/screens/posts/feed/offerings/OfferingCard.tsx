import type { ComponentType } from 'react';

import { POST_UP_SELLING_TYPES } from '@/config/community';

import { CourseFeed } from './CourseFeed';
import { GroupChannel } from './GroupChannel';
import type { OfferingProps } from './OfferingFrame';
import { One2OneFeed } from './One2OneFeed';
import { WebinarFeed } from './WebinarFeed';

/** Any other offering type renders as a chat. */
const cards: Record<string, ComponentType<OfferingProps> | undefined> = {
  [POST_UP_SELLING_TYPES.COURSE]: CourseFeed,
  [POST_UP_SELLING_TYPES.WEBINAR]: WebinarFeed,
  [POST_UP_SELLING_TYPES.ONE_V_ONE]: One2OneFeed,
};

export default function OfferingCard(props: OfferingProps) {
  const Card = cards[props.item.type] ?? GroupChannel;
  return <Card {...props} />;
}
