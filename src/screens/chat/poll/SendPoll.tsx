import { useState } from 'react';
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
import type { NewMessage } from '@/platform/chat/client';
import { newMessageId } from '@/platform/chat/common';
import { connectedClient } from '@/state/chat/chatConnection';

import { MAX_OPTIONS, MIN_OPTIONS, pollMessage, pollProblem } from './pollRules';

const TITLE = 'Add Poll';

export default function SendPoll({ route: { params } }: ScreenProps<'SendPoll'>) {
  if (!params?.channelID || !params.channelType) return <DeadEnd title={TITLE} text="No chat was chosen." />;
  return <PollForm key={params.channelID} recipient={params} />;
}

function PollForm({ recipient }: { recipient: ChatRecipient }) {
  // Retries reuse the id, so the poll is never in the chat twice.
  const [id, setId] = useState(newMessageId);

  async function deliver(message: NewMessage) {
    const channel = (await connectedClient()).channel(recipient.channelType, recipient.channelID);
    const sent = await channel.sendMessage({ id, ...message });
    if (sent.type !== 'error') return;
    // The service's moderation rejected the poll, which uses up its id.
    channel.removeLocalMessage(id);
    setId(newMessageId());
    throw new Error('The poll was not accepted. Please reword it and try again');
  }

  const form = useForm({
    subject: 'Poll',
    id: recipient.channelID,
    load: () => ({ question: '', options: ['', ''] }),
    check: pollProblem,
    send: (poll) =>
      deliver(pollMessage(poll)).catch((error) =>
        Promise.reject(error instanceof Error ? error.message : REQUEST_FAILED),
      ),
    done: () => 'Poll created successfully!',
  });
  const { options } = form.values;
  const setOptions = (changed: string[]) => form.change({ options: changed });

  return (
    <FormScreen title={TITLE} form={form}>
      <RecipientRow {...recipient} />
      <FormField label="Poll question" placeholder="Enter poll question" multiline {...form.bind('question')} />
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
