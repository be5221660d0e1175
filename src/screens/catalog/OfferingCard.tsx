import { StyleSheet, View } from 'react-native';

import type { ExternalOfferingRecord } from '@/api/community/externalOfferings';
import type { FreeProductRecord } from '@/api/freeProducts';
import type { CourseCardItem, PackageRecord } from '@/api/records';
import { Pulse, Shape } from '@/components/query/Skeleton';
import { palette } from '@/config/palette';
import type { ShowDisclaimer } from '@/state/links/offeringLinks';

import type { CardProps } from './cards/cardRules';
import { CourseCardCustom, CourseCardCustomV2, CourseListCard } from './cards/courseCards';
import { FreeProductCardCustom } from './cards/FreeProductCardCustom';
import { PackageCardCustom } from './cards/PackageCardCustom';
import {
  AutomationCardCustom,
  ChatsCard,
  EventsCardCustom,
  ExternalCard,
  FeedCardCustom,
  LMCardCustom,
  One2OneCardCustom,
  WebinarCardCustom,
} from './cards/plainCards';
import type { Item, Kind } from './kinds';

/** What a list passes to all its cards. */
export type CardFlags = Omit<CardProps, 'item'> & {
  showDisclaimer?: ShowDisclaimer;
  /** Courses show the member's progress. */
  fromCoursePurchase?: boolean;
  /** Courses show their price. */
  isPriced?: boolean;
  isPurchased?: boolean;
  isPastEvent?: boolean;
  cardType?: 'default' | 'full_width_image';
};

type Props = CardFlags & { kind: Kind; item: Item; index?: number };

/** Picks the card for an item. The list's kind determines the item's type. */
export function OfferingCard({ kind, item: record, isPriced, ...flags }: Props) {
  const item = record as CourseCardItem;
  switch (kind) {
    case 'packages':
      return <PackageCardCustom {...flags} item={record as PackageRecord} />;
    case 'courses':
      if (item.use_course_v2_ui && !flags.fromProducts) return <CourseCardCustomV2 {...flags} item={item} />;
      return isPriced ? <CourseListCard {...flags} item={item} /> : <CourseCardCustom {...flags} item={item} />;
    case 'events':
      if (item.offline_event) return <EventsCardCustom {...flags} item={item} />;
      return <WebinarCardCustom {...flags} item={item} />;
    case 'chats':
      return <ChatsCard {...flags} item={item} />;
    case 'automation':
      return <AutomationCardCustom {...flags} item={item} />;
    case 'services':
      return <One2OneCardCustom {...flags} item={item} />;
    case 'locked':
      return <LMCardCustom {...flags} item={item} />;
    case 'external':
      return <ExternalCard {...flags} item={record as ExternalOfferingRecord} />;
    case 'free':
      return <FreeProductCardCustom {...flags} item={record as FreeProductRecord} />;
    case 'spaces':
      return <FeedCardCustom {...flags} item={item} />;
  }
}

export const CardRow = (props: Props) => (
  <View style={styles.row}>
    <OfferingCard {...props} />
  </View>
);

/** On a phone of usual width. */
export const CARD_ROW_HEIGHT = 265;

export const CardSkeleton = () => (
  <View role="progressbar" aria-label="Loading" style={styles.clip}>
    <Pulse>
      {(['70%', '50%', '60%'] as const).map((titleWidth) => (
        <View key={titleWidth} style={styles.row}>
          <View style={styles.card}>
            <Shape aspectRatio={2} />
            <Shape width={titleWidth} height={16} />
            <Shape width="35%" />
          </View>
        </View>
      ))}
    </Pulse>
  </View>
);

/** The background of every catalog screen. */
export const page = { flex: 1, backgroundColor: palette.blueBackground } as const;

export const listEnd = <View style={{ height: 24 }} />;

const styles = StyleSheet.create({
  row: { paddingHorizontal: 20, paddingVertical: 8 },
  clip: { overflow: 'hidden' },
  card: { gap: 12, padding: 12, borderRadius: 8, backgroundColor: palette.pureWhite },
});
