import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { openAlone, target } from '@/navigation/rootNavigation';

const LEAVE_DELAY = 500;

/** Reports a published banner or a sent push. Opens on mount. "GO TO FEED" doesn't call `onClose`. */
export function EndDialog({ text, onClose }: { text: string; onClose: () => void }) {
  const isFocused = useIsFocused();
  const [isLeaving, setIsLeaving] = useState(false);
  useEffect(() => {
    if (!isLeaving || !isFocused) return;
    const timer = setTimeout(() => openAlone(target('Home')), LEAVE_DELAY);
    return () => clearTimeout(timer);
  }, [isLeaving, isFocused]);

  return (
    <DialogFrame visible={!isLeaving} label={text} onClose={onClose} dim={0.5} hidesKeyboard style={styles.dialog}>
      <View aria-hidden style={styles.disc}>
        <Ionicons name="megaphone" size={44} color={themeColors.primary_color} />
      </View>
      <Text style={styles.text}>{text}</Text>
      <Button label="GO TO FEED" onPress={() => setIsLeaving(true)} />
      <IconButton icon="close" label="Close" color={palette.grayLight} onPress={onClose} style={styles.close} />
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  dialog: { gap: 24, padding: 24, paddingTop: 32, borderRadius: 12, backgroundColor: palette.pureWhite },
  disc: { alignSelf: 'center', padding: 24, borderRadius: 48, backgroundColor: palette.itemSep },
  text: { ...textStyles.heading, textAlign: 'center' },
  close: { position: 'absolute', top: 4, right: 4 },
});
