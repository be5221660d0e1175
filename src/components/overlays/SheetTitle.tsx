import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { IconButton } from '../buttons/IconButton';
import { Text } from '../text/Text';

/** The title of a sheet or dialog, with a close button. */
export const SheetTitle = ({ title, onClose }: { title: string; onClose: () => void }) => (
  <View style={styles.head}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <IconButton icon="close" label="Close" color={palette.grayLight} onPress={onClose} />
  </View>
);

const styles = StyleSheet.create({
  head: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 5 },
  title: { ...textStyles.heading, flex: 1 },
});
