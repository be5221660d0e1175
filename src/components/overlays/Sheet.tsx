import {
  BottomSheetBackdrop,
  type BottomSheetBackgroundProps,
  BottomSheetModal,
  BottomSheetModalProvider,
  BottomSheetScrollView,
  type BottomSheetScrollViewMethods,
} from '@gorhom/bottom-sheet';
import {
  type ComponentProps,
  createContext,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { StyleSheet, TextInput, View, type ViewInstance } from 'react-native';

import { palette } from '@/config/palette';
import { useSignal } from '@/lib/signal';
import { goBack } from '@/navigation/rootNavigation';

import { BackdropButton } from '../buttons/BackdropButton';
import { createGuard, GuardContext } from '../forms/guard';
import { GuardDialogs } from '../forms/LeaveGuard';
import { useFieldInView } from '../forms/useFieldInView';
import { useIsInFront } from '../useIsInFront';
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
  /**
   * Sets `visible` again. Needed by a sheet with a form and buttons that close it: unsaved edits keep it open until the
   * member has answered.
   */
  onStay?: () => void;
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
  const screen = use(GuardContext);
  const isInFront = useIsInFront();
  if (props.visible && !wasShown) setWasShown(true);
  useEffect(() => sheetHost.set(host), []);
  return (
    wasShown && (
      <sheets.Fill>
        <HostedSheet {...props} screen={screen} isInFront={isInFront} />
      </sheets.Fill>
    )
  );
}

// The library's own background and handle are announced as sliders (@gorhom/bottom-sheet 5.2.14).
const Background = ({ style }: BottomSheetBackgroundProps) => <View style={[style, styles.sheet]} />;
const Handle = () => <View style={styles.handle} />;

/** The library doesn't scroll to the focused field (@gorhom/bottom-sheet 5.2.14, #1934). */
function SheetScroll({ children, ...rest }: ComponentProps<typeof BottomSheetScrollView>) {
  const scroll = useRef<BottomSheetScrollViewMethods>(null);
  const content = useRef<ViewInstance>(null);
  const field = useFieldInView(scroll, content);
  return (
    <BottomSheetScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      {...rest}
      onLayout={field.onLayout}
      onScroll={field.onScroll}
    >
      <View ref={content} collapsable={false} onLayout={field.onContentLayout}>
        {children}
      </View>
    </BottomSheetScrollView>
  );
}

/**
 * The sheet follows upright drags only. By default it takes sideways ones too, and on Android a row inside can't scroll
 * (@gorhom/bottom-sheet 5.2.14, #770).
 */
const UPRIGHT_DRAG: [number, number] = [-10, 10];

type HostedProps = Props & { screen: ComponentProps<typeof GuardContext>['value']; isInFront: boolean };

function HostedSheet(props: HostedProps) {
  const { visible, label = 'Options', onClose, full = false, height = full ? 100 : undefined, grows, children } = props;
  const { frame } = props;
  const sheet = useRef<BottomSheetModal>(null);
  const { top, bottom, left, right } = use(WindowInsets);

  // Dismissing before the sheet has opened never fires `onDismiss` and leaves the screen blocked, so defer it
  // (@gorhom/bottom-sheet 5.2.14, #1941).
  const rising = useRef<{ isUnwanted?: boolean }>(undefined);
  // The sheet takes half a second to close. Meanwhile the back button is the screen's again.
  const [isClosing, setIsClosing] = useState(false);
  function dismiss() {
    setIsClosing(true);
    if (!rising.current) sheet.current?.dismiss();
    else if (rising.current.isUnwanted) onClose();
    else rising.current.isUnwanted = true;
  }

  const dismissLatest = useEffectEvent(dismiss);
  const [guard] = useState(() => createGuard(props.screen));
  useEffect(() => guard.frameWith({ close: () => dismissLatest() }), [guard]);
  const unsaved = useSignal(guard.state);
  const leave = () => guard.ask(dismiss);
  const [isHeld, setIsHeld] = useState(false);
  useLayer((visible || isHeld) && !isClosing, leave);

  // Dismissing a closed sheet stops it from ever reopening (@gorhom/bottom-sheet 5.2.14, #2669). Also skips `onClose`
  // when the parent hid the sheet.
  const isOpen = useRef(false);
  const stay = useEffectEvent(() => {
    // The sheet was hidden because another screen came in front.
    if (!props.isInFront) goBack();
    if (props.onStay) props.onStay();
    else setIsHeld(true);
  });
  useEffect(() => {
    const { current } = sheet;
    if (visible && !isOpen.current) {
      current?.present();
      isOpen.current = true;
      rising.current = {};
    } else if (!visible && isOpen.current) {
      guard.ask(
        () => {
          isOpen.current = false;
          current?.dismiss();
        },
        () => stay(),
      );
    }
  }, [visible, guard]);
  useEffect(() => {
    const { current } = sheet;
    return () => {
      if (isOpen.current) current?.dismiss();
      isOpen.current = false;
    };
  }, []);

  const inSheet = (content: ReactNode) => (
    <SheetContext value>
      <GuardContext value={guard}>{content}</GuardContext>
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
        activeOffsetY={UPRIGHT_DRAG}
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
            <BackdropButton label="Bottom sheet backdrop" onPress={leave} />
          </BottomSheetBackdrop>
        )}
        // A swipe closes the sheet before anybody could be asked.
        enablePanDownToClose={!unsaved}
        backgroundComponent={Background}
        handleComponent={frame ? null : Handle}
        onAnimate={(_from, index) => {
          // Somebody has caught it and pulled it up again.
          if (index >= 0 && !rising.current) setIsClosing(false);
        }}
        onChange={(index) => {
          if (index < 0) return;
          const { isUnwanted } = rising.current ?? {};
          rising.current = undefined;
          // A dismiss before the first layout is ignored, so a sheet that was hidden that early opens anyway
          // (@gorhom/bottom-sheet 5.2.14, #1941).
          if (isUnwanted || !isOpen.current) sheet.current?.dismiss();
          else setIsClosing(false);
        }}
        onDismiss={() => {
          setIsHeld(false);
          setIsClosing(false);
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
                <SheetScroll>{children}</SheetScroll>
                {frame.footer}
              </>,
            )}
          </View>
        ) : (
          <SheetScroll
            // The side insets clear the notch in landscape, over a full-screen video.
            contentContainerStyle={{ paddingBottom: bottom + 16, paddingLeft: left, paddingRight: right }}
            onAccessibilityEscape={leave}
          >
            <View role="dialog" aria-label={label} testID="sheet">
              {inSheet(children)}
            </View>
          </SheetScroll>
        )}
      </BottomSheetModal>
      <GuardContext value={guard}>
        <GuardDialogs />
      </GuardContext>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: {
    pointerEvents: 'none',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: palette.pureWhite,
  },
  handle: {
    alignSelf: 'center',
    width: 60,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: '#AAAAAA',
  },
});
