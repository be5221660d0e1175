/*
 * Loads a course and shows the module at the index given by the route, with a header above a path
 * of lessons. The route's name picks the journey kind, which is handed down to the path. Course,
 * module and purchase state flow from here into LessonPath, which does the rest of the work.
 * Without an id or a referral code nothing is fetched and an empty path is shown.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { CourseModule } from '@/api/account/courses';
import { HeaderAction, HeaderBar } from '@/components/headers/headerParts';
import { QueryView } from '@/components/query/QueryView';
import { GROWTH } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import type { ScreenProps } from '@/navigation/params';
import { queryKeys } from '@/state/queryKeys';

import { CourseLoader } from '../CourseLoader';
import { modulesOf } from '../courseRules';
import { courseKey, readCourse } from '../readCourse';
import { usePurchase } from '../usePurchase';
import { journeyKinds } from './kinds';
import { LessonPath } from './LessonPath';

/**
 * Only the back button shows until the module is known, so the user can leave while loading or
 * after an error. The index counts from 0 and the title from 1.
 */
function Header({ module, index }: { module: CourseModule | undefined; index: number }) {
  const navigation = useNavigation();
  return (
    <HeaderBar>
      <HeaderAction icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
      {module && (
        <>
          <View style={styles.titles}>
            <Text maxFontSizeMultiplier={GROWTH.title} style={styles.number}>{`Module ${index + 1}`}</Text>
            <Text role="heading" numberOfLines={1} maxFontSizeMultiplier={GROWTH.title} style={styles.name}>
              {module.group_name}
            </Text>
          </View>
          <View style={styles.percent}>
            <Text
              maxFontSizeMultiplier={GROWTH.label}
              style={styles.percentText}
            >{`${Math.round(module.module_completion_percent ?? 0)}%`}</Text>
          </View>
        </>
      )}
    </HeaderBar>
  );
}

/** The lessons of one module as a path. Serves both routes of `journeyKinds`. */
export default function Journey({ route: { params = {} } }: ScreenProps<'LessonsJourney' | 'CourseJourney'>) {
  const { _id, refCode, index = 0 } = params;
  // Either identifier is enough to read the course; _id is preferred for the key.
  const key = _id || refCode;
  // The route name must be a key of journeyKinds, which the cast does not check. A further route
  // needs an entry there.
  const kind = journeyKinds[useRoute().name as keyof typeof journeyKinds];
  // The query key has to match the one of the course page for its cached record to be reused. If
  // there is no cached record, the query still fetches despite refetchOnMount being false. With a
  // gcTime of 0 the record is dropped as soon as no mounted screen uses it.
  const query = useQuery({
    queryKey: [...queryKeys.course, ...courseKey(params)],
    queryFn: () => readCourse({ _id, refCode }),
    enabled: !!key,
    gcTime: 0,
    // The course page below has just read it.
    refetchOnMount: false,
  });
  // Called on every render, also while the data is undefined, because hooks can't be called
  // conditionally.
  const purchase = usePurchase(query.data);
  // Undefined while loading, for a course without modules and for an index past the last module.
  // Once the course is loaded, that leads to the empty text below.
  const module = query.data && modulesOf(query.data)[index];

  // The key on LessonPath makes it start afresh for another course or module. It remembers on
  // mount whether the module was already completed, and that memory must not carry over.
  return (
    <View style={styles.screen}>
      <Header module={module} index={index} />
      {key ? (
        <QueryView
          query={query}
          loading={<CourseLoader />}
          isEmpty={() => !module}
          empty={{ subText: 'This module is no longer there.' }}
        >
          {(course) =>
            module && (
              <LessonPath key={`${key}/${index}`} course={course} module={module} kind={kind} purchase={purchase} />
            )
          }
        </QueryView>
      ) : (
        <LessonPath course={{}} module={{}} kind={kind} purchase={purchase} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.blueBackground },
  titles: { flex: 1, marginHorizontal: 8 },
  number: { ...textStyles.caption, color: palette.pureWhite },
  name: { ...textStyles.heading, color: palette.pureWhite },
  percent: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 12,
    borderRadius: 22,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
  percentText: { ...fontStyles.CircularStdBold, fontSize: 13, color: palette.textBlack },
});
