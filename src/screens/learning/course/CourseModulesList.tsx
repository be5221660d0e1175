/*
 * Lists a course's modules as cards, each with a picture, an episode count and, where there is
 * any, the viewer's progress. Each module is paired with its position before it reaches the list,
 * and that position then serves as list key, as the number on the card and as the parameter that
 * tells the lesson screen which module to open. A certificate, once sent, heads the list, and the
 * celebration is mounted beside the list so that it doesn't scroll with the rows.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { CourseModule, CourseRecord } from '@/api/account/courses';
import { Touchable } from '@/components/buttons/Touchable';
import { LongList } from '@/components/lists/LongList';
import { Image } from '@/components/pictures/Image';
import { ProgressBar } from '@/components/ProgressBar';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';

import { CertificateCelebration } from './CertificateCelebration';
import { CertificateComp } from './CertificateComp';
import { counted, moduleProgressOf, modulesOf } from './courseRules';
import { BadgePicture } from './pictures';
import type { CourseRef } from './readCourse';

/**
 * index counts from 0 in the order that modulesOf gives, and the card shows it plus one. source
 * identifies the course and travels on to the lesson screen.
 */
function ModuleCard({ module, index, source }: { module: CourseModule; index: number; source: CourseRef }) {
  // The default covers a missing name, so that neither the label nor the heading prints
  // "undefined".
  const { group_name = '', total_lessons, badges } = module;
  // Supplies a stand-by picture; it is undefined for a module without lessons.
  const first = module.lessons?.[0];
  // May be empty, in which case the card drops its progress block and the accessibility hint.
  const progress = moduleProgressOf(module);

  // Hands over the course reference and the position, not the module itself, so the order of
  // modules must mean the same on both sides. Reordering or filtering the rows here would open the
  // wrong module.
  function open() {
    navigate('LessonsJourney', { ...source, index });
    sendEvent('Opened Module', {
      Title: group_name,
      Duration: module.module_watch_length,
      TotalLessons: total_lessons,
      TotalLessonsCompleted: module.total_lessons_completed,
      Badge: badges,
    });
  }

  // The picture falls back from the module's thumbnail to the first lesson's image and then to its
  // thumbnail; the || also skips empty strings. The bar turns gold and the badge active on the
  // same isCompleted flag.
  return (
    <Touchable
      label={`Module ${index + 1}: ${group_name}`}
      accessibilityHint={progress?.text}
      onPress={open}
      style={styles.card}
    >
      <Image source={module.module_thumbnail_url || first?.imageUrl || first?.thumbnail} style={styles.banner} />
      <View style={styles.body}>
        <View style={styles.row}>
          <View style={styles.fill}>
            <Text style={textStyles.note}>{`Module ${index + 1} · ${counted(total_lessons, 'Episode')}`}</Text>
            <Text numberOfLines={1} style={textStyles.heading}>
              {group_name}
            </Text>
          </View>
          <Ionicons name="chevron-forward" size={20} color={palette.hint} />
        </View>
        {progress && (
          <View>
            <Text style={textStyles.note}>{progress.text}</Text>
            <View style={styles.progress}>
              <ProgressBar
                testID="module-progress"
                percent={progress.percent}
                height={20}
                color={progress.isCompleted ? palette.bgGold : palette.blackBase}
                style={styles.track}
              />
              <View style={styles.badge}>
                <BadgePicture badge={badges} isActive={progress.isCompleted} size={36} />
              </View>
            </View>
          </View>
        )}
      </View>
    </Touchable>
  );
}

type Props = { course: CourseRecord; source: CourseRef; refetch: () => Promise<unknown> };

/** The page of a course whose modules open as lesson paths. */
export function CourseModulesList({ course, source, refetch }: Props) {
  // The position is fixed here because renderItem spreads the item straight into ModuleCard, which
  // needs both values.
  const rows = modulesOf(course).map((module, index) => ({ module, index }));
  // The course is already loaded by the time this renders, so the list gets a settled query with
  // no error and no fetch running; refetch is the real one. The certificate needs both the sent
  // flag and a URL.
  return (
    <>
      <LongList
        query={{ data: rows, error: null, isFetching: false, refetch }}
        keyExtractor={({ index }) => String(index)}
        renderItem={({ item }) => <ModuleCard {...item} source={source} />}
        estimatedItemSize={360}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          course.is_certificate_sent && course.certificate_url ? <CertificateComp course={course} /> : undefined
        }
        empty={{ subText: 'The modules will appear here.' }}
        contentContainerStyle={styles.list}
      />
      <CertificateCelebration course={course} />
    </>
  );
}

/**
 * The progress row is as high as the badge, 36, and centres the 20 high bar in it. The bar stops
 * 12 short of the right edge, so its end lies under the badge, which is positioned over it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingBottom: 24 },
  card: {
    marginHorizontal: 16,
    marginTop: 16,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: palette.pureWhite,
  },
  banner: { aspectRatio: 16 / 9, backgroundColor: palette.gainsboro },
  body: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  progress: { height: 36, justifyContent: 'center', marginTop: 4 },
  track: { marginRight: 12 },
  badge: { position: 'absolute', top: 0, right: 0 },
});
