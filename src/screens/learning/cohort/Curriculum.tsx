import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View, type ViewInstance } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';

import type { CohortModule } from '@/api/community/cohortRecords';
import { Touchable } from '@/components/buttons/Touchable';
import { FieldScroll } from '@/components/forms/FieldScroll';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { usePullToRefresh } from '@/components/lists/usePullToRefresh';
import { NoContent } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { mayOpenLesson } from '@/state/lessonProgress';
import { setShownModule } from '@/state/slices/cohort';
import { store } from '@/state/store';

import { CouponSection } from '../payment/coupons';
import { InstallmentInfo } from '../payment/InstallmentInfo';
import { isProspect, isSuspended, owesInstalments } from '../payment/instalments';
import { PaymentInfo } from '../payment/PaymentBar';
import type { Payment } from '../payment/usePayment';
import { CohortHead } from './CohortHead';
import { ModuleCard } from './ModuleCard';
import { enterLesson, refreshCohort, useActivity } from './useCohort';

const GAP = 12;
const NEAR_END = 40;
/** Lets an expanded module lay out before the scroll. */
const SCROLL_DELAY = 500;

export function Curriculum({ payment }: { payment: Payment }) {
  const { cohort } = payment;
  const { refCode, modules } = cohort;
  const { completed, shownModuleId } = useActivity(refCode);
  const pull = usePullToRefresh(() => refreshCohort(refCode));
  const isFocused = useIsFocused();
  const isTyping = useKeyboardState(({ isVisible }) => isVisible);
  const [expanded, setExpanded] = useState<Partial<Record<string, boolean>>>({});
  const [isNearEnd, setIsNearEnd] = useState(true);
  const [target, setTarget] = useState<{ id: string }>();

  const scroll = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const anchors = useRef(new Map<string, ViewInstance | null>());
  useEffect(() => {
    if (!target) return;
    const timer = setTimeout(() => {
      if (!content.current) return;
      anchors.current
        .get(target.id)
        ?.measureLayout(content.current, (_x, y) => scroll.current?.scrollTo({ y: y - GAP }));
    }, SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [target]);

  function expand(id: string, isOpen = true) {
    setExpanded({ ...expanded, [id]: isOpen });
    if (isOpen) setTarget({ id });
  }

  // On return from the lessons, scrolls to the module where the member stopped, unless they started in it.
  const [enteredId, setEnteredId] = useState<string>();
  const followedId = isFocused ? shownModuleId : undefined;
  const [lastFollowedId, setLastFollowedId] = useState(followedId);
  if (followedId !== lastFollowedId) {
    setLastFollowedId(followedId);
    if (followedId && followedId !== enteredId) expand(followedId);
  }
  const forget = useEffectEvent(() => store.dispatch(setShownModule({ refCode, id: undefined })));
  useEffect(() => {
    if (followedId) forget();
  }, [followedId]);

  const openLesson = (module: CohortModule, lessonId: string) =>
    enterLesson(cohort, module, {
      open() {
        setEnteredId(module._id);
        navigate('Lessons', { refCode, moduleId: module._id, lessonId });
      },
      purchase: payment.purchaseCohort,
    });

  // A list that fits the screen never scrolls, so its sizes count too.
  const extent = useRef({ offset: 0, height: 0, content: Infinity });
  function trackEnd(change: Partial<typeof extent.current>) {
    Object.assign(extent.current, change);
    const { offset, height, content: end } = extent.current;
    setIsNearEnd(offset + height >= end - NEAR_END);
  }

  return (
    <View style={styles.page}>
      <FieldScroll
        ref={scroll}
        showsVerticalScrollIndicator={false}
        onLayout={({ nativeEvent }) => trackEnd({ height: nativeEvent.layout.height })}
        onContentSizeChange={(_width, height) => trackEnd({ content: height })}
        onScroll={({ nativeEvent }) => trackEnd({ offset: nativeEvent.contentOffset.y })}
        refreshControl={<PullToRefresh {...pull} />}
      >
        <View ref={content} collapsable={false} style={[styles.content, owesInstalments(cohort) && styles.aboveTab]}>
          <CohortHead cohort={cohort} onInstalments={payment.openSheet}>
            <CouponSection payment={payment} />
          </CohortHead>
          {modules.map((module, index) => {
            const isOpen = expanded[module._id] ?? (index === 0 && mayOpenLesson(cohort));
            return (
              <View key={module._id} collapsable={false} ref={(view) => void anchors.current.set(module._id, view)}>
                <RowBoundary item={module}>
                  <ModuleCard
                    cohort={cohort}
                    module={module}
                    number={index + 1}
                    completed={completed}
                    isOpen={isOpen}
                    onToggle={() => expand(module._id, !isOpen)}
                    onLesson={(lessonId) => openLesson(module, lessonId)}
                  />
                </RowBoundary>
              </View>
            );
          })}
          {!modules.length && (
            <NoContent icon="school-outline" subText="The modules of this cohort will appear here." />
          )}
          {isSuspended(cohort) && <InstallmentInfo cohort={cohort} place="curriculum" />}
          {isProspect(cohort) && (
            <View style={styles.summary}>
              <PaymentInfo cohort={cohort} quote={payment.pageQuote} />
            </View>
          )}
        </View>
      </FieldScroll>
      {isProspect(cohort) && !isNearEnd && !isTyping && (
        <Touchable label="View payment summary" onPress={() => scroll.current?.scrollToEnd()} style={styles.jump}>
          <Text style={styles.jumpText}>View payment summary</Text>
          <Ionicons name="chevron-down" size={16} color={palette.textBlack} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.blueBackground },
  content: { gap: GAP, paddingBottom: 24 },
  // Lets the last module scroll clear of the tab for the next instalment.
  aboveTab: { paddingBottom: 144 },
  summary: { marginHorizontal: 16, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  jump: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderTopWidth: 1,
    borderColor: palette.seperator,
    backgroundColor: palette.pureWhite,
  },
  jumpText: { ...textStyles.label, fontSize: 14 },
});
