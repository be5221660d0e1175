import { useState } from 'react';

import { asPromise } from '@/api';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { useMarkSaved } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { useSheet } from '@/components/overlays/useSheet';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { kinds, type OfferedKind } from '@/features/chats/kinds';
import type { WithChat } from '@/navigation/params/chat';
import type { ChatChannelData } from '@/platform/chat/client';
import { showSnackbar } from '@/state/snackbar';

import { managing } from './managing';
import { ChatMissing } from './parts';

const TITLE = 'Add Category';

type Props = { route: { params: WithChat<ChatChannelData> } };

function Category({ kind: { name }, route }: Props & { kind: OfferedKind }) {
  const { id: channelID, c_array } = route.params?.channelObj ?? {};
  const [category, setCategory] = useState(c_array?.[0] ?? '');
  const [isSaving, run] = useRequest(showSnackbar);
  const saved = useSheet();
  const markSaved = useMarkSaved();
  if (!channelID) return <ChatMissing title={TITLE} />;

  const save = () =>
    void run(async () => {
      if (!category.trim()) return 'Please add category to continue!';
      await asPromise(managing[name].addCategory, { channelID, categoryArray: [category] });
      markSaved();
      saved.open();
    });

  return (
    <>
      <FormScreen title={TITLE} onSave={save} isSaving={isSaving}>
        <Text style={textStyles.body}>
          {`To improve discovery of your ${name} in search results, please add relevant category for your ${name}`}
        </Text>
        <FormField
          label="Category"
          placeholder="Enter category eg. stock, fantasy, crypto"
          value={category}
          onChangeText={setCategory}
          onSubmitEditing={save}
          returnKeyType="done"
          autoFocus
        />
      </FormScreen>
      <CustomPortal
        visible={saved.visible}
        hideDialog={saved.close}
        mainText={`Successfully updated ${name} category`}
        doneText="OK"
      />
    </>
  );
}

export const AddChannelCategory = ({ route }: Props) => <Category kind={kinds.channel} route={route} />;
export const AddGroupCategory = ({ route }: Props) => <Category kind={kinds.group} route={route} />;
