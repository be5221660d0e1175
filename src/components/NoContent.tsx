import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';

import { Text } from './Text';

export type NoContentProps = { mainText?: string; subText: string };

export const NoContent = ({ mainText, subText }: NoContentProps) => (
  <View style={styles.texts}>
    {mainText ? <Text style={styles.main}>{mainText}</Text> : null}
    <Text style={styles.sub}>{subText}</Text>
  </View>
);

const styles = StyleSheet.create({
  texts: { marginHorizontal: 30, gap: 8 },
  main: { fontSize: 24, textAlign: 'center', color: palette.textBlack },
  sub: { fontSize: 16, textAlign: 'center', color: palette.grayLight },
});
