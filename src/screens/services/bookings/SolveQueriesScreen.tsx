import { StyleSheet, View } from 'react-native';

import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import type { ServicesRoutes } from '@/navigation/params/services';

import { Band, look } from '../parts';

const que = 'What is one on one ?';

const examples = [
  { que, ans: '' },
  { que, ans: 'It is new zove Product' },
  { que, ans: '' },
];

/** Shows fixed examples: there is no endpoint for queries, and the answers aren't sent. */
export default function SolveQueriesScreen({ route }: { route: { params: ServicesRoutes['SolveQueriesScreen'] } }) {
  const form = useForm({
    subject: 'Answers',
    id: 'only',
    load: (): Record<string, string> => ({}),
    send: async () => {},
    done: () => ({ ifLeft: 'Closed', next: route.params?.question ? undefined : 'stay' }),
  });

  return (
    <FormScreen title="Solve Queries" background={palette.grayVar3} form={form}>
      <Band style={styles.band} />
      <Text role="heading" style={textStyles.heading}>
        Examples
      </Text>
      {examples.map((entry, position) => (
        <View key={position} style={look.card}>
          <Text role="heading" style={styles.strip}>{`Query ${position + 1}`}</Text>
          <Text style={textStyles.label}>{entry.que}</Text>
          {entry.ans ? (
            <Text style={textStyles.body}>{entry.ans}</Text>
          ) : (
            <FormField
              label={`Answer to query ${position + 1}`}
              placeholder="Add answer"
              multiline
              {...form.bind(`${position}`)}
            />
          )}
        </View>
      ))}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  band: { marginTop: -16, marginHorizontal: -16 },
  strip: { ...textStyles.note, marginTop: -4, paddingBottom: 8, borderBottomWidth: 1, borderColor: palette.seperator },
});
