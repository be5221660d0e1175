import { asPromise } from '@/api';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { firstBlank, firstProblem } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { kinds, type OfferedKind } from '@/features/chats/kinds';
import type { WithChat } from '@/navigation/params/chat';
import type { ChatChannelData } from '@/platform/chat/client';

import { managing } from './managing';
import { ChatMissing } from './parts';

const TITLE = 'Add Category';

type Props = { route: { params: WithChat<ChatChannelData> } };

type FormProps = { kind: OfferedKind; channelID: string; stored: string };

function CategoryForm({ kind: { name }, channelID, stored }: FormProps) {
  const form = useForm({
    subject: 'Category',
    id: channelID,
    load: () => ({ category: stored }),
    check: (values) => firstProblem([firstBlank(values, 'category'), 'Please add category to continue!']),
    send: ({ category }) => asPromise(managing[name].addCategory, { channelID, categoryArray: [category] }),
    done: () => ({ dialog: `Successfully updated ${name} category`, button: 'OK', next: 'stay' }),
  });
  return (
    <FormScreen title={TITLE} form={form}>
      <Text style={textStyles.body}>
        {`To improve discovery of your ${name} in search results, please add relevant category for your ${name}`}
      </Text>
      <FormField
        label="Category"
        placeholder="Enter category eg. stock, fantasy, crypto"
        {...form.bind('category')}
        onSubmitEditing={form.save}
        returnKeyType="done"
        autoFocus
      />
    </FormScreen>
  );
}

function Category({ kind, route }: Props & { kind: OfferedKind }) {
  const { id, c_array } = route.params?.channelObj ?? {};
  if (!id) return <ChatMissing title={TITLE} />;
  return <CategoryForm key={id} kind={kind} channelID={id} stored={c_array?.[0] ?? ''} />;
}

export const AddChannelCategory = ({ route }: Props) => <Category kind={kinds.channel} route={route} />;
export const AddGroupCategory = ({ route }: Props) => <Category kind={kinds.group} route={route} />;
