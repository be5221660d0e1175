import { Pressable, StyleSheet, View } from 'react-native';

import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { useAppSelector } from '@/state/store';

const fileName = (address: string) => address.split('/').at(-1)!.replaceAll('%20', ' ');

/** The creator's registration as a financial adviser. */
export function Registration() {
  const details = useAppSelector(({ communityMetadata }) => communityMetadata.sebi_registration_details);
  if (!details) return null;
  return (
    <View style={styles.block}>
      <Text>
        SEBI Registration No: <Text style={styles.number}>{details.reg_number}</Text>
      </Text>
      {details.docs?.map((address) => (
        <Pressable
          key={address}
          accessibilityRole="link"
          onPress={() => void openLinkOrWarn(address)}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text numberOfLines={1} style={styles.document}>
            {fileName(address)}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingTop: 8 },
  number: fontStyles.CircularStdBold,
  link: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  document: { color: palette.hyperLink },
});
