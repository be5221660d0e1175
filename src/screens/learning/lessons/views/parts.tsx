import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { letterColors } from '@/components/avatars/letterColors';
import { Touchable } from '@/components/buttons/Touchable';
import { ActivityText } from '@/components/text/ActivityText';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useLessonProgress } from '@/state/lessonProgress';

import { positionKey } from '../../cohort/cohortRules';
import { CohortPicture } from '../../cohort/parts';
import { refreshCohort } from '../../cohort/useCohort';
import type { Place } from '../lessonRules';

/** A lesson's title and content, with the side margins. */
export const LessonBody = ({ title, children }: { title: string | undefined; children?: ReactNode }) => (
  <View style={styles.body}>
    <Text role="heading" style={textStyles.heading}>
      {title}
    </Text>
    {children}
  </View>
);

export const LinkedText = ({ text }: { text: string | undefined }) =>
  text ? <ActivityText caption={text} fromComment bodyStyle={styles.flush} linkStyle={styles.link} /> : null;

type FileProps = {
  name: string | undefined;
  /** The icon's badge, such as "PDF". */
  kind?: string;
  note?: string;
  showsDownload?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** Rendered beside the pressable part. */
  children?: ReactNode;
};

export function FileCard({ name, kind, note, showsDownload = false, disabled, onPress, children }: FileProps) {
  const label = name || 'File';
  const color = letterColors[kind?.[0]?.toLowerCase() ?? ''] ?? palette.slate;
  return (
    <View style={styles.card}>
      <Touchable label={label} disabled={disabled} onPress={onPress} style={styles.file}>
        <View>
          <Ionicons name="document" size={kind ? 48 : 28} color={color} />
          {kind && (
            <Text numberOfLines={1} style={styles.badge}>
              {kind}
            </Text>
          )}
        </View>
        <View style={styles.fill}>
          <Text numberOfLines={1} style={textStyles.body}>
            {label}
          </Text>
          {note && <Text style={textStyles.note}>{note}</Text>}
        </View>
        {showsDownload && <Ionicons name="download-outline" size={22} color={palette.grayLight} />}
      </Touchable>
      {children}
    </View>
  );
}

export const EmptyTab = ({ picture, text }: { picture: 'noResources' | 'noComments'; text: string }) => (
  <View style={styles.empty}>
    <CohortPicture isRound name={picture} size={88} color={palette.hint} />
    <Text style={styles.emptyText}>{text}</Text>
  </View>
);

/** The stored position of a video or audio lesson. Leaving the lesson refetches the cohort, for the curriculum's bars. */
export function useStoredPosition({ cohort: { refCode }, module, lesson }: Place) {
  useEffect(() => () => void refreshCohort(refCode), [refCode]);
  return useLessonProgress().positions[positionKey(module, lesson)] ?? 0;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { gap: 12, paddingHorizontal: 20, paddingVertical: 16 },
  flush: { marginVertical: 0 },
  link: { color: '#2980b9', textDecorationLine: 'underline' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, opacity: 1 },
  badge: {
    position: 'absolute',
    left: 0,
    bottom: 8,
    maxWidth: 44,
    paddingHorizontal: 3,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: palette.inputBorder,
    fontSize: 10,
    fontWeight: 'bold',
    backgroundColor: palette.pureWhite,
  },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  emptyText: { ...textStyles.body, textAlign: 'center', color: palette.grayLight },
});
