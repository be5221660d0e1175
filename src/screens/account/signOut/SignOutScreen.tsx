import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { SignOutButton } from '@/features/home/SignOutButton';

export default function SignOutScreen() {
  return (
    <View style={styles.fill}>
      <ScreenHeader title="Sign Out" />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <View style={styles.picture}>
            <Ionicons name="log-out-outline" size={72} color={themeColors.primary_color} />
          </View>
          <SignOutButton label="SIGN OUT" />
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'center', padding: 16 },
  card: { gap: 24, padding: 24, borderRadius: 12, borderWidth: 1, borderColor: palette.seperator },
  picture: { height: 160, alignItems: 'center', justifyContent: 'center' },
});
