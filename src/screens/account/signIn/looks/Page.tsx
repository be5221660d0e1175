import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { FieldScroll } from '@/components/forms/FieldScroll';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Image } from '@/components/pictures/Image';
import { Loader } from '@/components/query/Loader';
import { useIsNarrow, useWindowHeight } from '@/components/sizes';
import { palette } from '@/config/palette';

import type { Ground } from './look';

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
  const height = useWindowHeight();
  const edge = { paddingHorizontal: useIsNarrow() ? 16 : 24 };
  return (
    <View style={[styles.fill, { backgroundColor: color }]}>
      {picture !== undefined && <Image source={picture} contentPosition="top" style={StyleSheet.absoluteFill} />}
      {gradient && <LinearGradient colors={gradient} style={StyleSheet.absoluteFill} />}
      <FieldScroll>
        {band && <View style={[styles.band, { minHeight: height * 0.3, backgroundColor: band }]}>{head}</View>}
        <View style={[styles.column, hasCard && { padding: 16, paddingTop: height * 0.05 }]}>
          <View style={hasCard ? styles.card : styles.content}>
            <DisabledWhile when={isBusy} style={[styles.form, edge]}>
              {!band && head}
              {children}
            </DisabledWhile>
          </View>
        </View>
      </FieldScroll>
      {foot ? <BelowSnackbar style={[styles.foot, edge]}>{foot}</BelowSnackbar> : null}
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
  band: { justifyContent: 'center', padding: 24 },
  column: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  card: { borderRadius: 24, backgroundColor: palette.pureWhite },
  form: { flexGrow: 1, gap: 16, paddingVertical: 24 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  spinner: {
    width: 80,
    borderRadius: 16,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.25)',
  },
  foot: { paddingVertical: 12 },
});
