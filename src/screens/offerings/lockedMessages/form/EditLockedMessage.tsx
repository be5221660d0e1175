import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, requireRecord } from '@/api';
import type { LockedMessageRequest } from '@/api/account/lockedMessages';
import { DeadEnd } from '@/components/DeadEnd';
import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';
import { useSending } from '@/components/forms/useSending';
import type { ScreenProps } from '@/navigation/params';

import { MessageEditor } from './MessageEditor';
import { formOf, modes, SEND_FAILED } from './messageForm';

const { title } = modes.EditLockedMessage;

const readForm = (messageID: string) =>
  asPromise(accountApi.fetchLockedMessageAsAdmin, { messageID })
    .then((record) => formOf(requireRecord(record, 'id')))
    .catch(() => Promise.reject({ message: 'Unable to load message. Please try again later' }));

async function edit(messageID: string, request: LockedMessageRequest) {
  if (!(await asPromise(accountApi.editLockedMessage, { messageID, ...request }))) throw new Error('Empty response');
}

function Editor({ messageID }: { messageID: string }) {
  const query = useQuery({
    queryKey: ['lockedMessageForm', messageID],
    queryFn: () => readForm(messageID),
    ...oncePerVisit,
  });
  const { isBusy, send } = useSending();
  return (
    <FormLoader title={title} query={query}>
      {(form) => (
        <MessageEditor
          mode="EditLockedMessage"
          initial={form}
          isSaving={isBusy}
          onSubmit={(request) =>
            send(
              () => edit(messageID, request),
              () => {},
              SEND_FAILED,
            )
          }
        />
      )}
    </FormLoader>
  );
}

export default function EditLockedMessage({ route: { params } }: ScreenProps<'EditLockedMessage'>) {
  if (!params?.messageID) return <DeadEnd title={title} text="There is nothing to edit." />;
  return <Editor key={params.messageID} messageID={params.messageID} />;
}
