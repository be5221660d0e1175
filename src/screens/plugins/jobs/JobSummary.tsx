import type { ReactNode } from 'react';
import { StyleSheet, Text as PlainText, type TextStyle, View } from 'react-native';

import type { JobOpportunityRecord } from '@/api/community/jobs';
import { Avatar } from '@/components/avatars/Avatar';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { formatTime } from '@/lib/format/time';
import { fullName } from '@/lib/format/words';

import { payText } from './jobRules';

const Pills = ({ texts, style }: { texts?: string[]; style: TextStyle }) =>
  !!texts?.[0] && (
    <View style={styles.pills}>
      {texts.filter(Boolean).map((text, index) => (
        <PlainText key={index} style={[styles.pill, style]}>
          {text}
        </PlainText>
      ))}
    </View>
  );

type Props = {
  job: JobOpportunityRecord;
  isPage?: boolean;
  /** Rendered at the lower right, beside the pay. */
  actions?: ReactNode;
  /** The title and, on the job's page, the description. */
  children: ReactNode;
};

/** What a job's card and its page have in common. */
export function JobSummary({ job, isPage, actions, children }: Props) {
  const author = job.user_details;
  const pay = payText(job.price_range);
  return (
    <>
      <Pills texts={job.job_tags} style={styles.tag} />
      <View style={styles.row}>
        <Avatar
          uri={author?.profile_pic_url}
          name={author?.first_name}
          size={isPage ? 38 : 32}
          fontSize={isPage ? 18 : 16}
        />
        <View style={styles.fill}>
          <PlainText numberOfLines={1} style={styles.name}>
            {fullName(author)}
          </PlainText>
          <PlainText style={textStyles.caption}>{formatTime(job.createdAt, 'MMM D, hh:mm a')}</PlainText>
        </View>
      </View>
      {children}
      <Pills texts={job.skills} style={styles.skill} />
      {(pay || actions) && (
        <View style={styles.row}>
          <PlainText style={[textStyles.label, styles.fill]}>{pay}</PlainText>
          {actions}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...textStyles.label, fontSize: 14, lineHeight: 20 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: {
    ...textStyles.caption,
    maxWidth: '100%',
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
  },
  tag: { color: palette.pureWhite, backgroundColor: palette.hint },
  skill: { color: palette.mainBlue, backgroundColor: palette.chatLabel },
});
