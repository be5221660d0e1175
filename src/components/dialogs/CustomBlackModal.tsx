import { StyleSheet, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { Text } from '../text/Text';
import { DialogButton } from './DialogButton';
import { DialogFrame } from './DialogFrame';

type Props = {
  visible: boolean;
  titleText: string;
  /** End it with a space: `clubText` is appended directly. */
  subText: string;
  clubText: string;
  cancelText: string;
  dismissFunc: () => void;
  buttonText: string;
  buttonFunc: () => void;
};

/** A dialog that offers membership, with a cancel button. */
export function CustomBlackModal(props: Props) {
  const { visible, titleText, subText, clubText, cancelText, dismissFunc, buttonText, buttonFunc } = props;
  return (
    <DialogFrame label={titleText} visible={visible} onClose={dismissFunc} dim={0.6} style={styles.card}>
      <Text style={styles.title}>{titleText}</Text>
      <Text style={styles.sub}>
        {subText}
        {clubText}
      </Text>
      <View style={styles.choices}>
        <DialogButton label={cancelText} color={palette.black} onPress={dismissFunc} style={styles.cancel} />
        <DialogButton label={buttonText} color={palette.black} onPress={buttonFunc} style={styles.confirm} />
      </View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  card: { padding: 24, gap: 16, borderRadius: 10, backgroundColor: palette.blackVar },
  title: { ...fontStyles.CircularStdMedium, fontSize: 24, textAlign: 'center', color: palette.pureWhite },
  sub: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: palette.pureWhite },
  choices: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  cancel: { width: '48%', borderRadius: 8, backgroundColor: palette.pureWhite },
  confirm: { width: '48%', borderRadius: 8, backgroundColor: palette.bgGold },
});
