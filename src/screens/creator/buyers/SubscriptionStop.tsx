import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Text } from '@/components/text/Text';
import { useBackKey } from '@/components/useBackKey';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { openOverHome } from '@/navigation/rootNavigation';

const goHome = () => openOverHome();

export default function SubscriptionStop() {
  useBackKey(useIsFocused(), goHome);
  return (
    <View style={styles.screen}>
      <ScreenHeader />
      <View style={styles.centre}>
        <View aria-hidden style={styles.picture}>
          <Ionicons name="stop-circle-outline" size={112} color={palette.pureWhite} />
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          Subscription stopped
        </Text>
        <View style={styles.action}>
          <Button white label="CONTINUE" onPress={goHome} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: themeColors.primary_color },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  picture: {
    width: 200,
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 100,
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  title: { ...textStyles.title, textAlign: 'center', color: palette.pureWhite },
  action: { minWidth: '50%' },
});
