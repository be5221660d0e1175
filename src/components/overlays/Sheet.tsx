import {
  BottomSheetBackdrop,
  type BottomSheetBackgroundProps,
  BottomSheetModal,
  BottomSheetModalProvider,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';

import { palette } from '@/config/palette';
import { useSignal } from '@/lib/signal';

import { DiscardDialog } from '../dialogs/DiscardDialog';
import { createEdits, EditsContext } from '../forms/edits';
import { sheetHost, useLayer, WindowInsets } from './layers';
import { createSlot } from './slot';

// The sheet calls `currentlyFocusedInput`, which react-native-web lacks (@gorhom/bottom-sheet 5.2.14, #2491).
const focus: { currentlyFocusedInput?: unknown; currentlyFocusedField?: unknown } = TextInput.State;
focus.currentlyFocusedInput ??= focus.currentlyFocusedField;

/** True inside a sheet, where fields must use `BottomSheetTextInput` for keyboard handling. */
export const SheetContext = createContext(false);

type Props = {
  visible: boolean;
  /** The sheet's name for screen readers. */
  label?: string;
  /** Called on a backdrop press, the back button, a swipe down, or when another sheet opens. Unsaved edits ask first. */
  onClose: () => void;
  /** Full screen height. By default the sheet fits its content. */
  full?: boolean;
  /** A percentage of the screen height. */
  height?: number;
  /** Lets the user drag the sheet from `height` to full screen. */
  grows?: boolean;
  /** Stays in place around the scrolling content, and replaces the handle. Needs a `height`. */
  frame?: { header: ReactNode; footer: ReactNode };
  children: ReactNode;
};

const sheets = createSlot();

const host = (
  <BottomSheetModalProvider>
    <sheets.Slot />
  </BottomSheetModalProvider>
);

/** A bottom sheet above all screens. Only one is open at a time. */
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

// The library's own background and handle are announced as sliders (@gorhom/bottom-sheet 5.2.14).
const Background = ({ style }: BottomSheetBackgroundProps) => <View style={[style, styles.sheet]} />;
const Handle = () => <View style={styles.handle} />;

function HostedSheet(props: Props) {
  const { visible, label = 'Options', onClose, full = false, height = full ? 100 : undefined, grows, children } = props;
  const { frame } = props;
  const sheet = useRef<BottomSheetModal>(null);
  const { top, bottom, left, right } = use(WindowInsets);

  // Dismissing before the sheet has opened never fires `onDismiss` and leaves the screen blocked, so defer it
  // (@gorhom/bottom-sheet 5.2.14, #1941).
  const rising = useRef<{ isUnwanted?: boolean }>(undefined);
  function dismiss() {
    if (!rising.current) sheet.current?.dismiss();
    else if (rising.current.isUnwanted) onClose();
    else rising.current.isUnwanted = true;
  }

  const [edits] = useState(createEdits);
  const isTouched = useSignal(edits.isTouched);
  const [isAsking, setIsAsking] = useState(false);
  const leave = () => (edits.isChanged() ? setIsAsking(true) : dismiss());
  useLayer(visible, leave);

  // Dismissing a closed sheet stops it from ever reopening (@gorhom/bottom-sheet 5.2.14, #2669). Also skips `onClose`
  // when the parent hid the sheet.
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

  const inSheet = (content: ReactNode) => (
    <SheetContext value>
      <EditsContext value={edits}>{content}</EditsContext>
    </SheetContext>
  );

  return (
    <>
      <BottomSheetModal
        ref={sheet}
        stackBehavior="replace"
        snapPoints={height ? [`${height}%`, ...(grows ? ['100%'] : [])] : undefined}
        enableDynamicSizing={!height}
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
        topInset={top}
        keyboardBlurBehavior="restore"
        backdropComponent={(backdrop) => (
          <BottomSheetBackdrop
            {...backdrop}
            appearsOnIndex={0}
            disappearsOnIndex={-1}
            opacity={0.5}
            // The library's own press handler can be a render behind, and then closes a sheet with edits.
            pressBehavior="none"
            accessible={false}
            accessibilityRole={null}
            accessibilityLabel={null}
          >
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Bottom sheet backdrop"
              onPress={leave}
              style={StyleSheet.absoluteFill}
            />
          </BottomSheetBackdrop>
        )}
        // A swipe closes the sheet before anybody could be asked.
        enablePanDownToClose={!isTouched}
        backgroundComponent={Background}
        handleComponent={frame ? null : Handle}
        onChange={(index) => {
          if (index < 0) return;
          const { isUnwanted } = rising.current ?? {};
          rising.current = undefined;
          // A dismiss before the first layout is ignored, so a sheet that was hidden that early opens anyway
          // (@gorhom/bottom-sheet 5.2.14, #1941).
          if (isUnwanted || !isOpen.current) sheet.current?.dismiss();
        }}
        onDismiss={() => {
          if (!isOpen.current) return;
          isOpen.current = false;
          onClose();
        }}
      >
        {frame ? (
          <View
            role="dialog"
            aria-label={label}
            testID="sheet"
            onAccessibilityEscape={leave}
            style={{ flex: 1, paddingBottom: bottom }}
          >
            {inSheet(
              <>
                {frame.header}
                <BottomSheetScrollView keyboardShouldPersistTaps="handled">{children}</BottomSheetScrollView>
                {frame.footer}
              </>,
            )}
          </View>
        ) : (
          <BottomSheetScrollView
            // The side insets clear the notch in landscape, over a full-screen video.
            contentContainerStyle={{ paddingBottom: bottom + 16, paddingLeft: left, paddingRight: right }}
            keyboardShouldPersistTaps="handled"
            onAccessibilityEscape={leave}
          >
            <View role="dialog" aria-label={label} testID="sheet">
              {inSheet(children)}
            </View>
          </BottomSheetScrollView>
        )}
      </BottomSheetModal>
      <DiscardDialog
        visible={isAsking && visible}
        onStay={() => setIsAsking(false)}
        onDiscard={() => {
          setIsAsking(false);
          dismiss();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { pointerEvents: 'none', borderRadius: 16, backgroundColor: palette.pureWhite },
  handle: {
    alignSelf: 'center',
    width: 60,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: '#AAAAAA',
  },
});
