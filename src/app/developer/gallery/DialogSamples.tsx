import { useState } from 'react';

import { Button } from '@/components/buttons/Button';
import { CustomBlackModal } from '@/components/dialogs/CustomBlackModal';
import { CustomDeleteModal } from '@/components/dialogs/CustomDeleteModal';
import { CustomModal } from '@/components/dialogs/CustomModal';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { TextInput } from '@/components/forms/TextInput';
import { CustomSnackbar } from '@/components/messages/CustomSnackbar';
import { showToast } from '@/components/messages/toast';
import { Portal } from '@/components/overlays/Portal';
import { Sheet } from '@/components/overlays/Sheet';
import { NoContent } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';

import { Sample } from './parts';

type Dialog = 'question' | 'deletion' | 'membership' | 'message' | 'lighter message' | 'sheet';

export function DialogSamples() {
  const [open, setOpen] = useState<Dialog>();
  const [heard, setHeard] = useState<string[]>([]);
  const [snackBarProps, setSnackBarProps] = useState({ show: false, text: '' });
  const [text, setText] = useState('');

  const hear = (what: string) => () => {
    setHeard((before) => [...before, what]);
    setOpen(undefined);
  };
  const question = { closeModal: hear('closed'), onContinue: hear('left'), onDone: hear('right') };

  const confirm = useConfirm();
  async function ask() {
    const isConfirmed = await confirm({
      title: 'Leave this group?',
      text: 'You can join again later.',
      button: 'Leave',
      isDestructive: true,
    });
    hear(String(isConfirmed))();
  }

  return (
    <>
      <Text>{`Heard: ${heard.join(', ') || 'nothing yet'}`}</Text>
      <Sample name="Dialogs">
        <Button label="useConfirm" onPress={() => void ask()} quiet />
        <Button label="Question" onPress={() => setOpen('question')} quiet />
        <Button label="Deletion" onPress={() => setOpen('deletion')} quiet />
        <Button label="Membership" onPress={() => setOpen('membership')} quiet />
        <Button label="Message" onPress={() => setOpen('message')} quiet />
        <Button label="Lighter message" onPress={() => setOpen('lighter message')} quiet />
      </Sample>
      <Sample name="Sheet">
        <Button label="Open the sheet" onPress={() => setOpen('sheet')} quiet />
      </Sample>
      <Sample name="Short messages">
        <Button label="Snackbar" onPress={() => setSnackBarProps({ show: true, text: 'Link copied' })} quiet />
        {(['success', 'danger', 'warning', 'info', 'none'] as const).map((icon) => (
          <Button
            key={icon}
            label={`Toast: ${icon}`}
            onPress={() => showToast('Saved', 'Members see it now.', icon)}
            quiet
          />
        ))}
      </Sample>

      <CustomModal
        {...question}
        isVisible={open === 'question'}
        infoText="You are exiting the page. Information you’ve entered will be discarded"
        option1="Cancel"
        option2="Discard"
        opt2Color="#E16557"
      />
      <CustomDeleteModal
        {...question}
        isVisible={open === 'deletion'}
        infoText="Delete this post?"
        subText="Its comments go with it."
        option1="Cancel"
        option2="Delete"
      />
      <CustomBlackModal
        visible={open === 'membership'}
        titleText="Members only"
        subText="To start networking you need to be a member of "
        clubText="Dravenholt Analytics"
        cancelText="Cancel"
        dismissFunc={hear('closed')}
        buttonText="Join"
        buttonFunc={hear('right')}
      />
      <CustomPortal
        visible={open === 'message'}
        hideDialog={hear('closed')}
        mainText="Successfully updated your community profile!"
        doneText="DONE"
      />
      <CustomPortal
        visible={open === 'lighter message'}
        hideDialog={hear('closed')}
        mainText="Members of the package can read this."
        doneText="OK"
        addToPackage
      />
      <Sheet visible={open === 'sheet'} onClose={hear('closed')}>
        <NoContent mainText="A sheet" subText="As high as what it holds." />
        <TextInput mode="outlined" placeholder="Email" value={text} onChangeText={setText} style={{ margin: 16 }} />
        <Button label="Ask first" onPress={() => setOpen('question')} quiet />
      </Sheet>
      <Portal>
        <CustomSnackbar snackBarProps={snackBarProps} setSnackBarProps={setSnackBarProps} />
      </Portal>
    </>
  );
}
