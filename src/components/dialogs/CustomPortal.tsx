import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Button, Dialog, Text } from 'react-native-paper';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { announceOnIoS } from '@/platform/screenReader';

import { useLayer } from '../overlays/layers';
import { Portal } from '../overlays/Portal';
import { PaperTheme } from '../paper';
import { useIsInFront } from '../useIsInFront';

type Props = {
  visible: boolean;
  hideDialog: () => void;
  /** The button's action, if it does more than dismiss the dialog. */
  onDone?: () => void;
  title?: string;
  mainText: string;
  doneText: string;
  /** With `addToPackage` and without `isToggleOn` the text is set in a lighter weight. */
  addToPackage?: boolean;
  isToggleOn?: boolean;
};

/** A message with one button, shown only while its screen is in front. A long message scrolls. */
export function CustomPortal(props: Props) {
  const { hideDialog, onDone = hideDialog, title, mainText, doneText, addToPackage, isToggleOn } = props;
  const { height } = useWindowDimensions();
  const isInFront = useIsInFront();
  const visible = props.visible && isInFront;
  useLayer(visible, hideDialog);
  useEffect(() => {
    if (visible) announceOnIoS([title, mainText].filter(Boolean).join('. '));
  }, [visible, title, mainText]);
  const weight = addToPackage && !isToggleOn ? fontStyles.CircularStdBook : fontStyles.CircularStdMedium;
  // Leaves at once with its screen. Otherwise it fades out.
  if (!isInFront) return null;
  return (
    <Portal>
      <PaperTheme>
        <Dialog visible={visible} onDismiss={hideDialog} style={styles.dialog}>
          {title && <Dialog.Title style={textStyles.heading}>{title}</Dialog.Title>}
          <Dialog.Content>
            <ScrollView style={{ maxHeight: height * 0.6 }}>
              <Text style={[styles.text, weight]}>{mainText}</Text>
            </ScrollView>
          </Dialog.Content>
          <Dialog.Actions>
            <Button textColor={themeColors.primary_color} onPress={onDone}>
              {doneText}
            </Button>
          </Dialog.Actions>
        </Dialog>
      </PaperTheme>
    </Portal>
  );
}

const styles = StyleSheet.create({
  dialog: { borderRadius: 10, backgroundColor: palette.pureWhite },
  text: { fontSize: 16, lineHeight: 22 },
});
