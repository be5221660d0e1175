import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { themeColors } from '@/config/theme';

/** Shown while a shop's page loads. */
export const StoreAnimation = () => (
  <View accessibilityLabel="Loading" style={styles.page}>
    <Animated.View style={beat}>
      <Ionicons name="storefront" size={72} color={themeColors.primary_color} />
    </Animated.View>
  </View>
);

const beat = {
  animationName: { '50%': { opacity: 0.5, transform: [{ scale: 0.85 }] } },
  animationDuration: '1.4s',
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
