import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Testimonial, TestimonialPage } from '@/api/community/testimonials';
import { Touchable } from '@/components/buttons/Touchable';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { Text } from '@/components/text/Text';
import { useOnBlur } from '@/components/useOnBlur';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { useTestimonials } from '@/features/testimonials/useTestimonials';
import type { ScreenProps } from '@/navigation/params';
import { choiceOf } from '@/state/community/feedChoice';
import { testimonialsRoute } from '@/state/community/rights';
import { store, useAppSelector } from '@/state/store';

import { TestimonialRows } from '../TestimonialRows';
import TestimonialsList from '../TestimonialsList';
import { FeedChoiceSheet } from './FeedChoiceSheet';
import { LiveFooter, RED, SubmissionFooter } from './footers';
import { type Tab, useModeration } from './useModeration';

type TabProps = { name: string; count?: number; isCurrent: boolean; onPress: () => void };

function TabLabel({ name, count, isCurrent, onPress }: TabProps) {
  const label = count === undefined ? name : `${name}(${count})`;
  return (
    <Touchable
      role="tab"
      label={label}
      aria-selected={isCurrent}
      onPress={onPress}
      style={[styles.tab, isCurrent && styles.currentTab]}
    >
      <Text style={[textStyles.label, isCurrent && styles.currentLabel]}>{label}</Text>
    </Touchable>
  );
}

function Moderation({ firstTab }: { firstTab: Tab }) {
  const [tab, setTab] = useState(firstTab);
  const [latest, setLatest] = useState<TestimonialPage>();
  const [approving, setApproving] = useState<Testimonial>();
  const spaces = useAppSelector((state) => state.spaces.spaces);
  const query = useTestimonials(tab, { onPage: setLatest });
  const { isGone, remove, approve } = useModeration();
  const confirm = useConfirm();
  useOnBlur(() => setApproving(undefined));

  async function askToDelete(testimonial: Testimonial) {
    const text = 'Are you sure you want to delete the testimonial?';
    if (await confirm({ title: 'Delete testimonial', text, button: 'Delete', color: RED })) remove(tab, testimonial);
  }

  function startApproval(testimonial: Testimonial) {
    // Read at the press: rows don't re-render when the spaces load.
    if (store.getState().spaces.spaces?.length) setApproving(testimonial);
    else approve(testimonial, testimonial.spaces ?? []);
  }

  const footerOf = (testimonial: Testimonial) =>
    tab === 'live' ? (
      <LiveFooter testimonial={testimonial} onDelete={() => void askToDelete(testimonial)} />
    ) : (
      <SubmissionFooter
        testimonial={testimonial}
        onDelete={() => void askToDelete(testimonial)}
        onApprove={() => startApproval(testimonial)}
      />
    );

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader title="Testimonials" titleLeft />
      <View role="tablist" style={styles.tabs}>
        <TabLabel name="Live" count={latest?.live_count} isCurrent={tab === 'live'} onPress={() => setTab('live')} />
        <TabLabel
          name="Submissions"
          count={latest?.submissions_count}
          isCurrent={tab === 'submissions'}
          onPress={() => setTab('submissions')}
        />
      </View>
      <TestimonialRows
        key={tab}
        query={{ ...query, data: query.data?.filter((testimonial) => !isGone(tab, testimonial)) }}
        emptyText="No testimonials for you to approve/reject."
        footerOf={footerOf}
      />
      {approving && (
        <FeedChoiceSheet
          key={approving.id}
          spaces={spaces ?? []}
          initial={approving.spaces ?? []}
          isSharing={isGone('submissions', approving)}
          // The sheet may show another submission by the time of the response.
          onShare={(ids) => approve(approving, ids, () => setApproving((now) => (now === approving ? undefined : now)))}
          onClose={() => setApproving(undefined)}
        />
      )}
    </View>
  );
}

export default function TestimonialSubmissions({ route }: ScreenProps<'TestimonialSubmissions'>) {
  const mayModerate = useAppSelector(testimonialsRoute) === 'TestimonialSubmissions';
  const { space_id } = useAppSelector(choiceOf);
  if (!mayModerate) return <TestimonialsList />;
  return <Moderation key={space_id} firstTab={route.params?.fromNotification ? 'submissions' : 'live'} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderColor: palette.seperator },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  currentTab: { borderColor: themeColors.primary_color },
  currentLabel: { color: themeColors.primary_color },
});
