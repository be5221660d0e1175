import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import type { Navigators } from '@/navigation/params';
import { goBack } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { isIoS } from '@/platform/os';

type Props = { route: { params: Navigators['join']['AppDownloadScreen'] } };

/** For a community that has moved to an app of its own. */
export default function AppDownloadScreen({ route: { params } }: Props) {
  const { ios_redirect_url, android_redirect_url } = params ?? {};
  const picture = buildSettings.appDownloadPictureUrl;
  const store = isIoS
    ? ({ name: 'App Store', icon: 'logo-apple', address: ios_redirect_url } as const)
    : ({ name: 'Play Store', icon: 'logo-google-playstore', address: android_redirect_url } as const);
  return (
    <View style={styles.page}>
      <IconButton icon="arrow-back" label="Back" color={palette.black} onPress={goBack} style={styles.back} />
      <ScrollView contentContainerStyle={styles.content}>
        {picture ? <Image source={picture} contentFit="contain" transition={150} style={styles.picture} /> : null}
        <Text accessibilityRole="header" style={styles.title}>
          {'Join the fun! '}
        </Text>
        <Text style={styles.text}>
          Our community has moved to a brand new app. Click below to connect and keep the conversation going.
        </Text>
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={store.name}
          onPress={() => void openLinkOrWarn(store.address)}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Ionicons name={store.icon} size={24} color={palette.pureWhite} />
          <Text style={styles.label}>{store.name}</Text>
        </Pressable>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  back: { width: 56, height: 56 },
  pressed: { opacity: 0.7 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16, paddingBottom: 56 },
  picture: { width: '80%', aspectRatio: 1 },
  title: { ...fontStyles.CircularStdBold, fontSize: 24, color: palette.textBlack },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: palette.grayLight },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    alignSelf: 'stretch',
    minHeight: 56,
    marginTop: 8,
    borderRadius: 12,
    backgroundColor: palette.black,
  },
  label: { ...fontStyles.CircularStdMedium, fontSize: 17, color: palette.pureWhite },
});
