import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { FormScroll } from '@/components/forms/FormScroll';
import { HeaderBar } from '@/components/headers/headerParts';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { HEADER_HEIGHT } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

/** A white row with a back arrow; the children go to its right end. */
export const BackRow = ({ onBack, children }: { onBack: () => void; children?: ReactNode }) => (
  <View style={styles.back}>
    <IconButton icon="arrow-back" label="Back" color={palette.textBlack} onPress={onBack} />
    {children}
  </View>
);

/** Joins texts that a community can reword one by one, and lets them wrap as one sentence. */
export function Sentence({ parts, centred = false }: { parts: string[]; centred?: boolean }) {
  const wording = useWording();
  return (
    <Text style={[styles.sentence, centred && styles.centred]}>
      {parts.map((part) => wording(part).trim()).join(' ')}
    </Text>
  );
}

type Props = {
  /** An empty header bar by default. */
  top?: ReactNode;
  title?: string;
  subtitle?: string[];
  isBusy?: boolean;
  footer: ReactNode;
  children?: ReactNode;
};

/**
 * The frame of a wizard step: scrolling content, and buttons that stay above the keyboard. Leaving a step asks no
 * question about its fields, because the draft in the store keeps them.
 */
export const Step = ({ top, title, subtitle, isBusy = false, footer, children }: Props) => (
  <View style={styles.fill}>
    {top === undefined ? <HeaderBar>{null}</HeaderBar> : top}
    <DisabledWhile when={isBusy}>
      <FormScroll>
        {title && (
          <View style={styles.heading}>
            <Text accessibilityRole="header" style={textStyles.title}>
              {title}
            </Text>
            {subtitle && <Sentence parts={subtitle} />}
          </View>
        )}
        {children}
      </FormScroll>
    </DisabledWhile>
    <BelowSnackbar style={styles.footer}>{footer}</BelowSnackbar>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  back: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
  },
  heading: { gap: 8, marginVertical: 8 },
  sentence: { ...textStyles.body, color: palette.grayLight },
  centred: { textAlign: 'center' },
  footer: { gap: 12, padding: 16 },
});
