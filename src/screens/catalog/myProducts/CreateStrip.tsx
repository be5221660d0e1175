import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';

export const CreateStrip = () => (
  <View style={styles.strip}>
    <View style={styles.texts}>
      <Text role="heading" style={textStyles.label}>
        Create New Offerings
      </Text>
      <Text style={textStyles.caption}>Monetise by creating groups, channels, courses or webinars</Text>
    </View>
    <Touchable label="Create" onPress={() => navigate('AddNewMessageScreen')} style={styles.target}>
      <View style={styles.button}>
        <Ionicons name="add-circle" size={24} color={palette.pureWhite} />
        <Text style={styles.label}>Create</Text>
      </View>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: '#F9F9F9',
  },
  texts: { flex: 1, gap: 2 },
  target: { justifyContent: 'center' },
  button: {
    minWidth: 116,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 8,
    backgroundColor: themeColors.primary_color,
  },
  label: { ...textStyles.title, fontSize: 16, lineHeight: 22, color: palette.pureWhite },
});
