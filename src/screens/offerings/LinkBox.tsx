import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { ActionButton } from '@/features/selling/ActionButton';

/** The green box around one or more `LinkRow`s. */
export const LinkBox = ({ children }: { children: ReactNode }) => <View style={styles.box}>{children}</View>;

type Props = {
  link: string | undefined;
  onOpen: () => void;
  onShare: () => void;
  onCopy: () => void;
  /** Adds an "OPEN" button. Pressing the link always opens it. */
  hasOpenButton?: boolean;
};

export function LinkRow({ link = '', onOpen, onShare, onCopy, hasOpenButton = false }: Props) {
  const color = palette.pureWhite;
  return (
    <View>
      <Touchable role="link" label={link || 'Link'} onPress={onOpen} style={styles.chip}>
        <Text numberOfLines={2} style={styles.link}>
          {link}
        </Text>
      </Touchable>
      <View style={styles.buttons}>
        {hasOpenButton && <ActionButton icon="open" label="OPEN" color={color} onPress={onOpen} />}
        <ActionButton icon="share-social" label="SHARE" color={color} onPress={onShare} />
        <ActionButton icon="copy" label="COPY" color={color} onPress={onCopy} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 12, paddingBottom: 4, borderRadius: 12, backgroundColor: palette.offerGreen },
  chip: {
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: palette.rightGround,
  },
  link: { ...textStyles.note, textAlign: 'center', color: palette.textBlack },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4, marginHorizontal: -12 },
});
