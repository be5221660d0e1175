import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { DeadEnd } from '@/components/DeadEnd';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { showErrorToast } from '@/components/messages/toast';
import type { ScreenProps } from '@/navigation/params';
import { replace } from '@/navigation/rootNavigation';
import { mayOpenLesson } from '@/state/lessonProgress';

import { entryOf } from '../cohort/cohortRules';
import { PendingCohort } from '../cohort/parts';
import { useCohort } from '../cohort/useCohort';
import { findPlace, NO_LESSON } from './lessonRules';
import { LiveClassLesson } from './views/views';

function LiveClass({ refCode, moduleId, lessonId }: { refCode: string; moduleId?: string; lessonId?: string }) {
  const query = useCohort(refCode);
  // A record cached by an open cohort page can be older than the class or the unlocking of its module.
  const cohort = query.isFetchedAfterMount ? query.data : undefined;
  const place = cohort && findPlace(cohort, moduleId, lessonId);
  const isRefused = place ? entryOf(place.cohort, place.module) !== 'open' : !!cohort && !mayOpenLesson(cohort);
  const isMissing = !!cohort && !place && !isRefused;

  const isFocused = useIsFocused();
  useEffect(() => {
    if (isRefused && isFocused) replace('Cohort', { refCode });
  }, [isRefused, isFocused, refCode]);
  useEffect(() => {
    if (isMissing) showErrorToast(NO_LESSON);
  }, [isMissing]);

  if (isMissing) return <DeadEnd text={NO_LESSON} />;
  if (!place || isRefused) return <PendingCohort query={query} />;
  return (
    <View style={styles.fill}>
      <ScreenHeader />
      <ScrollView>
        <LiveClassLesson key={lessonId} place={place} />
      </ScrollView>
    </View>
  );
}

/** The live class that a push notification names. Whoever may not enter it gets the cohort's page instead. */
export default function LessonRedirection({ route: { params = {} } }: ScreenProps<'LessonRedirection'>) {
  const { course_ref_code: refCode, module_id, content_obj_id } = params;
  if (!refCode) return <DeadEnd text={NO_LESSON} />;
  return <LiveClass key={refCode} refCode={refCode} moduleId={module_id} lessonId={content_obj_id} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
