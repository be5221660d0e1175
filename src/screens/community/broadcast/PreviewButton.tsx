import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { FadeInUp } from 'react-native-reanimated';

import { IconButton } from '@/components/buttons/IconButton';
import { Portal } from '@/components/overlays/Portal';
import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { showPreview } from '@/platform/notifications';
import type { PushContent } from '@/platform/notificationTypes';
import { isBrowser } from '@/platform/os';
import { askToAlert } from '@/platform/push';
import { showSnackbar } from '@/state/snackbar';

const CARD_DURATION = 4000;

async function notify(content: PushContent) {
  if (await askToAlert()) await showPreview(content, themeColors.primary_color);
  else showSnackbar('Please allow notifications to see a preview');
}

/** Shows the push as a local notification or, in a browser, as a card at the top. */
export function PreviewButton({ content, disabled }: { content: PushContent; disabled: boolean }) {
  const [card, setCard] = useState<PushContent>();
  useEffect(() => {
    if (!card) return;
    const timer = setTimeout(() => setCard(undefined), CARD_DURATION);
    return () => clearTimeout(timer);
  }, [card]);

  function preview() {
    if (isBrowser) setCard(content);
    else notify(content).catch(() => showSnackbar('The preview could not be shown'));
  }

  return (
    <>
      <IconButton
        icon="eye-outline"
        label="Preview"
        color={palette.textBlack}
        disabled={disabled}
        onPress={preview}
        style={styles.button}
      />
      {card && (
        <Portal>
          <Animated.View role="status" entering={FadeInUp} style={styles.card}>
            <Text style={textStyles.label}>{card.title}</Text>
            <Text style={textStyles.note}>{card.body}</Text>
            {card.picture ? <Image source={card.picture} contentFit="cover" style={styles.picture} /> : null}
          </Animated.View>
        </Portal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 56, borderWidth: 1, borderRadius: 12, borderColor: palette.inputBorder },
  card: {
    position: 'absolute',
    top: 8,
    left: 8,
    right: 8,
    gap: 4,
    padding: 16,
    borderRadius: 12,
    pointerEvents: 'none',
    backgroundColor: palette.pureWhite,
    boxShadow: '0 4px 24px #00000060',
  },
  picture: { aspectRatio: 2, marginTop: 4, borderRadius: 8 },
});
