import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LessonFile } from '@/api/community/cohortRecords';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { whilePicking } from '@/components/pictures/whilePicking';
import { Loader } from '@/components/query/Loader';
import { useRequest } from '@/components/query/useRequest';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { showSnackbar } from '@/state/snackbar';

import { isComplete } from '../../cohort/cohortRules';
import { useActivity } from '../../cohort/useCohort';
import { pickFile, setPicked, submitAssignment, uploadFile } from '../lessonActions';
import type { Place } from '../lessonRules';
import { FileCard, LessonBody } from './parts';

const NAME_LENGTH = 25;

const Download = ({ label, file }: { label: string; file: LessonFile | undefined }) =>
  file?.file_url ? (
    <View style={styles.labelled}>
      <Text style={textStyles.note}>{label}</Text>
      <FileCard
        name={file.file_name?.slice(0, NAME_LENGTH)}
        showsDownload
        onPress={() => void openLinkOrWarn(file.file_url)}
      />
    </View>
  ) : null;

export function AssignLesson({ place }: { place: Place }) {
  const { cohort, lesson } = place;
  const { assignment, submAssign, completed } = useActivity(cohort.refCode);
  const [, pick] = useRequest(showSnackbar);
  const [waitsForFile, setWaitsForFile] = useState(false);
  const picked = assignment[lesson._id];
  const submission = submAssign[lesson._id] ?? lesson.user_assignment_data;
  const isBusy = picked?.status === 'uploading' || picked?.status === 'submitting';

  return (
    <LessonBody title={lesson.title}>
      <View collapsable={false} style={[styles.group, isBusy && styles.dimmed]}>
        <Download label="Download Assignment" file={lesson.assignment_obj} />
        <Download label="Submission sent for review" file={submission} />
        <View style={styles.divider} />
      </View>
      {picked && (
        <FileCard
          name={picked.file.name.slice(0, NAME_LENGTH)}
          showsDownload={!!picked.url}
          disabled={picked.status !== 'uploaded'}
          onPress={() => void openLinkOrWarn(picked.url)}
        >
          <IconButton
            icon="close"
            label="Remove file"
            color={palette.grayLight}
            disabled={picked.status === 'submitting'}
            onPress={() => setPicked(place, undefined)}
          />
        </FileCard>
      )}
      {picked?.problem && (
        <View style={styles.failure}>
          <Announced style={styles.failureText}>{picked.problem}</Announced>
          <Button quiet label="Try again" onPress={() => void uploadFile(place, picked.file)} />
        </View>
      )}
      {picked && isComplete(lesson, completed) && (
        <Text style={textStyles.caption}>Note: This will replace your current submission</Text>
      )}
      {isBusy || waitsForFile ? (
        <Loader height={52} />
      ) : picked ? (
        <Button label="Submit" disabled={picked.status === 'failed'} onPress={() => void submitAssignment(place)} />
      ) : (
        <Button
          label={submission?.file_url ? 'Re-upload Submission' : 'Upload Submission'}
          onPress={() => void pick(() => whilePicking(() => pickFile(place), setWaitsForFile))}
        />
      )}
    </LessonBody>
  );
}

const styles = StyleSheet.create({
  group: { gap: 12 },
  labelled: { gap: 4 },
  dimmed: { opacity: 0.2 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: palette.inputBorder },
  failure: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginVertical: -8 },
  failureText: { ...textStyles.note, flex: 1, color: palette.danger },
});
