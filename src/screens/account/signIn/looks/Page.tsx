import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Image } from '@/components/pictures/Image';
import { Loader } from '@/components/query/Loader';
import { height, isNarrow } from '@/components/sizes';
import { palette } from '@/config/palette';

import type { Ground } from './look';

const EDGE = isNarrow ? 16 : 24;

type Props = {
  ground: Ground;
  isBusy: boolean;
  /** The logo and the title; they go on the band if the ground has one. */
  head?: ReactNode;
  /** Stays at the bottom, above the keyboard. */
  foot?: ReactNode;
  children: ReactNode;
};

/** A look's background and scrolling form. The form hangs from the top, so late content doesn't move it. */
export function Page({ ground, isBusy, head, foot, children }: Props) {
  const { color, picture, gradient, band, hasCard } = ground;
  return (
    <View style={[styles.fill, { backgroundColor: color }]}>
      {picture !== undefined && <Image source={picture} contentPosition="top" style={StyleSheet.absoluteFill} />}
      {gradient && <LinearGradient colors={gradient} style={StyleSheet.absoluteFill} />}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {band && <View style={[styles.band, { backgroundColor: band }]}>{head}</View>}
        <View style={[styles.column, hasCard && styles.aroundCard]}>
          <View style={hasCard ? styles.card : styles.content}>
            <DisabledWhile when={isBusy} style={styles.form}>
              {!band && head}
              {children}
            </DisabledWhile>
          </View>
        </View>
      </ScrollView>
      {foot ? <BelowSnackbar style={styles.foot}>{foot}</BelowSnackbar> : null}
      {isBusy && (
        <View style={styles.cover}>
          <View style={styles.spinner}>
            <Loader color={palette.black} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  band: { minHeight: height * 0.3, justifyContent: 'center', padding: 24 },
  column: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  aroundCard: { padding: 16, paddingTop: height * 0.05 },
  card: { borderRadius: 24, backgroundColor: palette.pureWhite },
  form: { flexGrow: 1, gap: 16, paddingHorizontal: EDGE, paddingVertical: 24 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  spinner: {
    width: 80,
    borderRadius: 16,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.25)',
  },
  foot: { paddingHorizontal: EDGE, paddingVertical: 12 },
});
