import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { useSheet } from '@/components/overlays/useSheet';
import { useWindowHeight } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import type { ShowDisclaimer } from '@/state/links/offeringLinks';
import { useAppSelector } from '@/state/store';

/** The creator's disclaimer, which a member accepts before a paid course. */
export function useDisclaimer() {
  const { disclaimer_text, is_master_subscription_enabled } = useAppSelector(
    ({ communityMetadata }) => communityMetadata,
  );
  const sheet = useSheet();
  const height = useWindowHeight();
  const onAccept = useRef<() => void>(undefined);

  function accept() {
    sheet.close();
    onAccept.current?.();
  }

  const showDisclaimer: ShowDisclaimer = (sell) =>
    new Promise((resolve) => {
      onAccept.current = () => void sell().then(resolve);
      sheet.open();
    });

  const dialog = (
    <DialogFrame
      visible={sheet.visible}
      label="Disclaimer"
      onClose={sheet.close}
      dim={0.5}
      style={[styles.card, { maxHeight: height * 0.8 }]}
    >
      <SheetTitle title="Disclaimer" onClose={sheet.close} />
      <ScrollView contentContainerStyle={styles.padded}>
        <Text style={textStyles.body}>{disclaimer_text}</Text>
      </ScrollView>
      <View style={styles.padded}>
        <Button label="Ok" onPress={accept} />
      </View>
    </DialogFrame>
  );
  return { dialog, showDisclaimer: is_master_subscription_enabled && disclaimer_text ? showDisclaimer : undefined };
}

const styles = StyleSheet.create({
  card: { paddingVertical: 8, borderRadius: 10, backgroundColor: palette.pureWhite },
  padded: { paddingHorizontal: 16, paddingVertical: 8 },
});
