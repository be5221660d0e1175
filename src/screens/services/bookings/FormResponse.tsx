import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';

import { accountApi, asPromise, requireRecord } from '@/api';
import type { FormAnswer } from '@/api/account/services';
import { Touchable } from '@/components/buttons/Touchable';
import { DeadEnd } from '@/components/DeadEnd';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { openWebLink } from '@/components/messages/openWebLink';
import { NoContent } from '@/components/query/NoContent';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import type { ServicesRoutes } from '@/navigation/params/services';

import { look } from '../parts';
import { useFormQuery } from '../requests';

const TITLE = 'Form Response';

const AnswerCard = ({ entry: { question, answer, docs = [] } }: { entry: FormAnswer }) => (
  <View style={look.card}>
    <Text style={textStyles.label}>{question}</Text>
    <View>
      <Text style={textStyles.caption}>Response</Text>
      <Text selectable style={styles.answer}>
        {answer}
      </Text>
    </View>
    {docs.length > 0 && (
      <>
        <Text style={textStyles.caption}>Files</Text>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={look.row}>
          {docs.map(({ url, fileName }, position) => (
            <Touchable
              key={position}
              role="link"
              label={fileName}
              onPress={() => void openWebLink(url)}
              style={styles.file}
            >
              <Ionicons name="download-outline" size={24} color={themeColors.primary_color} />
              <Text numberOfLines={1} style={styles.fileName}>
                {fileName}
              </Text>
            </Touchable>
          ))}
        </ScrollView>
      </>
    )}
  </View>
);

function Responses({ bookingId, name }: { bookingId: string; name?: string }) {
  const query = useFormQuery(['bookingAnswers', bookingId], async () => {
    const details = await asPromise(accountApi.getBookingDetails, { bookingId });
    return requireRecord(details, 'bookingIds').bookingIds;
  });
  return (
    <View style={look.ground}>
      <ScreenHeader title={query.data?.service_context?.name ?? TITLE} />
      <QueryView query={query}>
        {({ purchasedUserName = '', question_answer = [] }) => (
          <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
            <View style={styles.top}>
              <Text style={styles.title}>{TITLE}</Text>
              <Text style={textStyles.note}>{`From ${name || purchasedUserName}`}</Text>
            </View>
            {question_answer.map((entry, position) => (
              <View key={position} style={styles.entry}>
                <Text role="heading" style={styles.number}>{`QUESTION ${position + 1}`}</Text>
                <RowBoundary item={entry}>
                  <AnswerCard entry={entry} />
                </RowBoundary>
              </View>
            ))}
            {!question_answer.length && (
              <NoContent icon="document-text-outline" subText="This booking has no responses." />
            )}
          </ScrollView>
        )}
      </QueryView>
    </View>
  );
}

export default function FormResponse({ route: { params } }: { route: { params: ServicesRoutes['FormResponse'] } }) {
  if (!params?.bookingId) return <DeadEnd title={TITLE} text="This booking can't be found." />;
  return <Responses bookingId={params.bookingId} name={params.purchasedUserName} />;
}

const styles = StyleSheet.create({
  page: { gap: 24, paddingBottom: 24 },
  top: { gap: 4, padding: 16, backgroundColor: palette.pureWhite },
  title: { ...textStyles.label, ...fontStyles.CircularStdBold },
  entry: { gap: 8, marginHorizontal: 16 },
  number: { ...textStyles.note, ...fontStyles.CircularStdBold },
  answer: { ...textStyles.note, color: palette.textBlack },
  file: { width: 136, alignItems: 'center', gap: 4, padding: 12, borderRadius: 8, backgroundColor: palette.itemSep },
  fileName: { ...textStyles.caption, maxWidth: '100%' },
});
