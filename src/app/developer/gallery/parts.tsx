import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { appConfig } from '@/config/app';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

/** The URL of an image or video served by the sample backend. */
export const media = (name: string) => `${appConfig.baseURL}/media/${name}`;

export const Sample = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.sample}>
    <Text style={styles.name}>{name}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  sample: { gap: 8 },
  name: { ...fontStyles.CircularStdMedium, fontSize: 13, color: palette.grayLight },
});
