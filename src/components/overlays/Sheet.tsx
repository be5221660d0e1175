import {
  BottomSheetBackdrop,
  BottomSheetModal,
  BottomSheetModalProvider,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';

import { palette } from '@/config/palette';

import { sheetHost, useLayer, WindowInsets } from './layers';
import { createSlot } from './slot';

// The sheet's library asks for this name, which the browser's toolkit lacks.
const focus: { currentlyFocusedInput?: unknown; currentlyFocusedField?: unknown } = TextInput.State;
focus.currentlyFocusedInput ??= focus.currentlyFocusedField;

/** Fields in a sheet tell it of the keyboard. */
export const SheetContext = createContext(false);

type Props = {
  visible: boolean;
  /** Asked for by the backdrop, the back key, a pull downwards, and another sheet that opens. */
  onClose: () => void;
  /** As high as the screen; otherwise as high as the content. */
  full?: boolean;
  /** In per cent of the screen. */
  height?: number;
  /** From that height it can be pulled up to the whole screen. */
  grows?: boolean;
  children: ReactNode;
};

const sheets = createSlot();

const host = (
  <BottomSheetModalProvider>
    <sheets.Slot />
  </BottomSheetModalProvider>
);

/** Slides up over any screen, one at a time. */
export function Sheet(props: Props) {
  const [wasShown, setWasShown] = useState(false);
  if (props.visible && !wasShown) setWasShown(true);
  useEffect(() => sheetHost.set(host), []);
  return (
    wasShown && (
      <sheets.Fill>
        <HostedSheet {...props} />
      </sheets.Fill>
    )
  );
}

function HostedSheet({ visible, onClose, full = false, height = full ? 100 : undefined, grows, children }: Props) {
  const sheet = useRef<BottomSheetModal>(null);
  const { top, bottom } = use(WindowInsets);

  // Dismissed before it has risen, it would neither show nor tell that it is gone, and the screen would stay covered.
  const rising = useRef<{ isUnwanted?: boolean }>(undefined);
  useLayer(visible, () => {
    if (!rising.current) sheet.current?.dismiss();
    else if (rising.current.isUnwanted) onClose();
    else rising.current.isUnwanted = true;
  });

  // Dismissed while closed, it would never open again; and whoever hides it needn't be told.
  const isOpen = useRef(false);
  useEffect(() => {
    if (!visible) return;
    sheet.current?.present();
    isOpen.current = true;
    rising.current = {};
    const { current } = sheet;
    return () => {
      if (!isOpen.current) return;
      isOpen.current = false;
      current?.dismiss();
    };
  }, [visible]);

  return (
    <BottomSheetModal
      ref={sheet}
      stackBehavior="replace"
      snapPoints={height ? [`${height}%`, ...(grows ? ['100%'] : [])] : undefined}
      enableDynamicSizing={!height}
      accessible={false}
      topInset={top}
      keyboardBlurBehavior="restore"
      backdropComponent={(backdrop) => (
        <BottomSheetBackdrop {...backdrop} appearsOnIndex={0} disappearsOnIndex={-1} opacity={0.5} />
      )}
      backgroundStyle={styles.sheet}
      handleIndicatorStyle={styles.handle}
      onChange={(index) => {
        if (index < 0) return;
        const { isUnwanted } = rising.current ?? {};
        rising.current = undefined;
        if (isUnwanted) sheet.current?.dismiss();
      }}
      onDismiss={() => {
        if (!isOpen.current) return;
        isOpen.current = false;
        onClose();
      }}
    >
      <BottomSheetScrollView
        contentContainerStyle={{ paddingBottom: bottom + 16 }}
        keyboardShouldPersistTaps="handled"
        onAccessibilityEscape={onClose}
      >
        <SheetContext value>{children}</SheetContext>
      </BottomSheetScrollView>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { borderRadius: 16, backgroundColor: palette.pureWhite },
  handle: { width: 60, height: 4, backgroundColor: '#AAAAAA' },
});
