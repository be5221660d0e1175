import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { useSheet } from '@/components/overlays/useSheet';
import { useWindowHeight } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { membership } from '@/state/links/purchases';
import { openSalesPage } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

/** The creator's disclaimer, which a member accepts on the way to the master subscription's buy page. */
export function useDisclaimer() {
  const { disclaimer_text, package_url } = useAppSelector(({ communityMetadata }) => communityMetadata);
  const { visible, open, close } = useSheet();
  const height = useWindowHeight();

  function accept() {
    close();
    if (package_url) void openSalesPage(package_url, [membership]);
  }

  const dialog = (
    <DialogFrame
      visible={visible}
      label="Disclaimer"
      onClose={close}
      dim={0.5}
      style={[styles.card, { maxHeight: height * 0.8 }]}
    >
      <SheetTitle title="Disclaimer" onClose={close} />
      <ScrollView contentContainerStyle={styles.padded}>
        <Text style={textStyles.body}>{disclaimer_text}</Text>
      </ScrollView>
      <View style={styles.padded}>
        <Button label="Ok" onPress={accept} />
      </View>
    </DialogFrame>
  );
  return { dialog, showDisclaimer: open };
}

const styles = StyleSheet.create({
  card: { paddingVertical: 8, borderRadius: 10, backgroundColor: palette.pureWhite },
  padded: { paddingHorizontal: 16, paddingVertical: 8 },
});
