import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, requireRecord } from '@/api';
import type { LockedMessageRequest } from '@/api/account/lockedMessages';
import { DeadEnd } from '@/components/DeadEnd';
import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import type { ScreenProps } from '@/navigation/params';

import { MessageEditor } from './MessageEditor';
import { checkForm, formOf, type MessageForm, modes, requestOf, SEND_FAILED } from './messageForm';

const { title } = modes.EditLockedMessage;

const readForm = (messageID: string) =>
  asPromise(accountApi.fetchLockedMessageAsAdmin, { messageID })
    .then((record) => formOf(requireRecord(record, 'id')))
    .catch(() => Promise.reject({ message: 'Unable to load message. Please try again later' }));

async function edit(messageID: string, request: LockedMessageRequest) {
  if (!(await asPromise(accountApi.editLockedMessage, { messageID, ...request }))) throw new Error('Empty response');
}

function Editor({ messageID, opened }: { messageID: string; opened: MessageForm }) {
  const form = useForm({
    subject: 'Locked message',
    id: messageID,
    load: () => opened,
    check: (values) => checkForm('EditLockedMessage', values),
    send: (values) => edit(messageID, requestOf(values)),
    done: () => ({ ifLeft: 'Edited successfully!' }),
    otherwise: SEND_FAILED,
  });
  return <MessageEditor mode="EditLockedMessage" form={form} />;
}

function EditorLoader({ messageID }: { messageID: string }) {
  const query = useQuery({
    queryKey: ['lockedMessageForm', messageID],
    queryFn: () => readForm(messageID),
    ...oncePerVisit,
  });
  return (
    <FormLoader title={title} query={query}>
      {(opened) => <Editor messageID={messageID} opened={opened} />}
    </FormLoader>
  );
}

export default function EditLockedMessage({ route: { params } }: ScreenProps<'EditLockedMessage'>) {
  if (!params?.messageID) return <DeadEnd title={title} text="There is nothing to edit." />;
  return <EditorLoader key={params.messageID} messageID={params.messageID} />;
}
