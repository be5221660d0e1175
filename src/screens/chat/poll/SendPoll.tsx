import { StyleSheet, View } from 'react-native';

import { REQUEST_FAILED } from '@/api';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { DeadEnd } from '@/components/DeadEnd';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { palette } from '@/config/palette';
import { RecipientRow } from '@/features/chats/RecipientRow';
import type { ScreenProps } from '@/navigation/params';
import type { ChatRecipient } from '@/navigation/params/chat';
import { connectedClient } from '@/state/chat/chatConnection';

import { blankPoll, editPoll, MAX_OPTIONS, MIN_OPTIONS, type Poll, pollMessage, pollProblem } from './pollRules';

const TITLE = 'Add Poll';

export default function SendPoll({ route: { params } }: ScreenProps<'SendPoll'>) {
  if (!params?.channelID || !params.channelType) return <DeadEnd title={TITLE} text="No chat was chosen." />;
  return <PollForm key={params.channelID} recipient={params} />;
}

function PollForm({ recipient }: { recipient: ChatRecipient }) {
  async function deliver(poll: Poll) {
    const channel = (await connectedClient()).channel(recipient.channelType, recipient.channelID);
    try {
      const sent = await channel.sendMessage(pollMessage(poll));
      if (sent.type === 'error') throw new Error('The poll was not accepted. Please reword it and try again');
    } catch (error) {
      // The form offers to send it again, so the chat doesn't.
      channel.removeLocalMessage(poll.id);
      throw error;
    }
  }

  const form = useForm({
    subject: 'Poll',
    id: undefined,
    about: recipient.channelID,
    load: () => blankPoll,
    check: pollProblem,
    send: (poll) =>
      deliver(poll).catch((error) => Promise.reject(error instanceof Error ? error.message : REQUEST_FAILED)),
    done: () => 'Poll created successfully!',
  });
  const { options } = form.values;
  const edit = (changes: Partial<Poll>) => form.change((poll) => editPoll(poll, changes));
  const setOptions = (changed: string[]) => edit({ options: changed });

  return (
    <FormScreen title={TITLE} form={form}>
      <RecipientRow {...recipient} />
      <FormField
        label="Poll question"
        placeholder="Enter poll question"
        multiline
        {...form.bind('question')}
        onChangeText={(question) => edit({ question })}
      />
      <View style={styles.options}>
        {options.map((option, index) => (
          <View key={index} style={styles.option}>
            <View style={styles.fill}>
              <FormField
                label={`Option ${index + 1}`}
                placeholder="Enter Option"
                innerRef={form.at(`options.${index}`)}
                value={option}
                onChangeText={(text) => setOptions(options.map((other, at) => (at === index ? text : other)))}
              />
            </View>
            {index >= MIN_OPTIONS && (
              <IconButton
                icon="close-circle-outline"
                label={`Remove option ${index + 1}`}
                color={palette.grayLight}
                onPress={() => setOptions(options.filter((_, at) => at !== index))}
              />
            )}
          </View>
        ))}
        {options.length < MAX_OPTIONS && (
          <Button icon="add-circle-outline" label="Option" quiet onPress={() => setOptions([...options, ''])} />
        )}
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  options: { gap: 12 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
