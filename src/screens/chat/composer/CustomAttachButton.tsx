import { lazy, Suspense, useState } from 'react';
import { Keyboard } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { palette } from '@/config/palette';

const AttachSheet = lazy(() => import('./AttachSheet'));

export function CustomAttachButton() {
  const [isOpen, setIsOpen] = useState(false);

  function open() {
    Keyboard.dismiss();
    setIsOpen(true);
  }

  return (
    <>
      <IconButton icon="attach" label="Attach" size={26} color={palette.grayLight} onPress={open} />
      {isOpen && (
        <Suspense>
          <AttachSheet onEnd={() => setIsOpen(false)} />
        </Suspense>
      )}
    </>
  );
}
