import Ionicons from '@expo/vector-icons/Ionicons';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import type { CohortLesson } from '@/api/community/cohortRecords';
import { type SwipeTab, SwipeTabs } from '@/components/lists/SwipeTabs';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { paysInInstalments, typeOf } from '../cohort/cohortRules';
import { InstallmentInfo } from '../payment/InstallmentInfo';
import { DiscForum } from './forum/DiscForum';
import { type Place, resourceKind, sizeText } from './lessonRules';
import { EmptyTab, FileCard, LinkedText } from './views/parts';

/** The tabs take the height that the lesson leaves, or all of it when raised. */
export type Panel = { isRaised: boolean; setIsRaised: (isRaised: boolean) => void };

function LessonInfo({ lesson }: { lesson: CohortLesson }) {
  const message = typeOf(lesson) === 'VIDEO' ? lesson.live_class_object?.post_message : undefined;
  if (!lesson.description && !message)
    return <Text style={[textStyles.note, styles.info]}>This lesson has no description.</Text>;
  return (
    <ScrollView contentContainerStyle={styles.info}>
      <LinkedText text={lesson.description} />
      {message ? (
        <>
          <Text role="heading" style={textStyles.label}>
            Post class message
          </Text>
          <LinkedText text={message} />
        </>
      ) : null}
    </ScrollView>
  );
}

const Resources = ({ lesson: { resources = [] } }: { lesson: CohortLesson }) => (
  <ScrollView contentContainerStyle={styles.resources}>
    {resources.map((resource) => (
      <FileCard
        key={resource._id}
        name={resource.file_name}
        kind={resourceKind(resource)}
        note={resource.file_size === undefined ? undefined : sizeText(resource.file_size)}
        onPress={() => void openLinkOrWarn(resource.file_url)}
      />
    ))}
    {!resources.length && <EmptyTab picture="noResources" text="No resources attached" />}
  </ScrollView>
);

function tabsOf(place: Place, panel: Panel) {
  const { cohort, lesson } = place;
  const details = (
    <ScrollView tabIndex={0}>
      <InstallmentInfo cohort={cohort} place="lessons" />
    </ScrollView>
  );
  const tabs: (SwipeTab<string> | false)[] = [
    typeOf(lesson) !== 'TEXT' && { key: 'lessonInfo', title: 'Lesson Info', content: <LessonInfo lesson={lesson} /> },
    !!cohort.discussion_forum_enabled && {
      key: 'discForum',
      title: 'Discussion Forum',
      content: <DiscForum place={place} panel={panel} />,
    },
    { key: 'resources', title: 'Resources', content: <Resources lesson={lesson} /> },
    !cohort.isOwner &&
      paysInInstalments(cohort) && { key: 'payInstallment', title: 'Payment Details', content: details },
  ];
  return tabs.filter((tab) => !!tab);
}

type Props = { place: Place; panel: Panel; lessonHeight: SharedValue<number> };

export function LessonTabs({ place, panel, lessonHeight }: Props) {
  const { isRaised } = panel;
  const covered = useDerivedValue(() => withTiming(isRaised ? 1 : 0));
  const position = useAnimatedStyle(() => ({ marginTop: -covered.get() * lessonHeight.get() }));

  function move(raises: boolean) {
    if (!raises) Keyboard.dismiss();
    panel.setIsRaised(raises);
  }
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetY([-8, 8])
    .onEnd(({ translationY }) => move(translationY < 0));

  return (
    <Animated.View style={[styles.panel, !isRaised && styles.lowered, position]}>
      <GestureDetector gesture={swipe}>
        <View collapsable={false}>
          <Pressable
            role="button"
            aria-label={isRaised ? 'Show the lesson' : 'Enlarge the tabs'}
            hitSlop={{ top: 16 }}
            onPress={() => move(!isRaised)}
            style={styles.grip}
          >
            <Ionicons name={isRaised ? 'chevron-down' : 'chevron-up'} size={20} color={palette.hint} />
          </Pressable>
        </View>
      </GestureDetector>
      <SwipeTabs tabs={tabsOf(place, panel)} onSelect={Keyboard.dismiss} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: palette.pureWhite },
  lowered: { borderTopLeftRadius: 16, borderTopRightRadius: 16, boxShadow: '0 -4px 12px rgba(0, 0, 0, 0.1)' },
  grip: { height: 28, alignItems: 'center', justifyContent: 'flex-end' },
  info: { gap: 12, padding: 20 },
  resources: { flexGrow: 1, gap: 12, padding: 16 },
});
