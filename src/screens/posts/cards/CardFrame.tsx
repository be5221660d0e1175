import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActivityText } from '@/components/text/ActivityText';
import { palette } from '@/config/palette';

import { ActivityFooter } from '../actions/ActivityFooter';
import { ActivityHeader } from './ActivityHeader';
import type { CardProps } from './card';
import { useKept, within } from './place';

type Props = CardProps & {
  place: string;
  /** If undefined, a small spacer is rendered instead of the text block. */
  text: string | undefined;
  /** Render the children full-width, without side padding. */
  isWide?: boolean;
  children: ReactNode;
};

/** Layout shared by all cards: header and text above the children, footer below. */
export function CardFrame({ item, isShare, noFooter, no3Dot, fromComment, place, text, isWide, children }: Props) {
  const [isOpen, setIsOpen] = useKept(within(place, 'text'), false);
  const inset = isShare ? styles.narrowInset : styles.inset;
  return (
    <View style={[styles.card, isShare && styles.sharedCard]}>
      <View style={inset}>
        <ActivityHeader item={item} no3Dot={no3Dot} isShare={isShare} />
        {text === undefined ? (
          <View style={styles.noText} />
        ) : (
          <ActivityText key={place} caption={text} fromComment={fromComment || isOpen} onOpen={() => setIsOpen(true)} />
        )}
      </View>
      <View key={place} style={!isWide && inset}>
        {children}
      </View>
      {!noFooter && <ActivityFooter item={item} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 16, paddingBottom: 6, borderRadius: 4, backgroundColor: palette.lightGray },
  sharedCard: { paddingTop: 8, paddingBottom: 4 },
  inset: { paddingHorizontal: 16 },
  narrowInset: { paddingHorizontal: 12 },
  noText: { height: 10 },
});
