import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMarkSaved } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import type { ServicesRoutes } from '@/navigation/params/services';

import { Band, look } from '../parts';

const que = 'What is one on one ?';

const examples = [
  { que, ans: '', answered: false },
  { que, ans: 'It is new zove Product', answered: true },
  { que, ans: '', answered: false },
];

function QueryCard({ entry, number }: { entry: (typeof examples)[number]; number: number }) {
  const [answer, setAnswer] = useState(entry.ans);
  return (
    <View style={look.card}>
      <Text role="heading" style={styles.strip}>{`Query ${number}`}</Text>
      <Text style={textStyles.label}>{entry.que}</Text>
      {entry.answered ? (
        <Text style={textStyles.body}>{answer}</Text>
      ) : (
        <FormField
          label={`Answer to query ${number}`}
          placeholder="Add answer"
          multiline
          value={answer}
          onChangeText={setAnswer}
        />
      )}
    </View>
  );
}

/** Shows fixed examples: there is no endpoint for queries, and the answers aren't sent. */
export default function SolveQueriesScreen({ route }: { route: { params: ServicesRoutes['SolveQueriesScreen'] } }) {
  const navigation = useNavigation();
  const markSaved = useMarkSaved();

  function save() {
    if (!route.params?.question) return;
    markSaved();
    navigation.goBack();
  }

  return (
    <FormScreen title="Solve Queries" background={palette.grayVar3} onSave={save}>
      <Band style={styles.band} />
      <Text role="heading" style={textStyles.heading}>
        Examples
      </Text>
      {examples.map((entry, position) => (
        <QueryCard key={position} entry={entry} number={position + 1} />
      ))}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  band: { marginTop: -16, marginHorizontal: -16 },
  strip: { ...textStyles.note, marginTop: -4, paddingBottom: 8, borderBottomWidth: 1, borderColor: palette.seperator },
});
