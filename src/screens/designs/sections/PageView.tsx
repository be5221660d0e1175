import { useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Easing, useReducedMotion, useSharedValue, withTiming } from 'react-native-reanimated';

import { Touchable } from '@/components/buttons/Touchable';

import type { Page } from '../design';
import { type Host, SampleContext } from './context';
import { Box, Drawing, Icon, layout } from './pieces';

const timings = { slide: { duration: 1000, easing: Easing.elastic(1.125) }, rise: { duration: 500 } };

export function PageView({ page, ...host }: Host & { page: Page }) {
  const { sections, fixed = 0, ground = {}, enters, hasBackToTop } = page;
  const [liked, setLiked] = useState<string[]>([]);
  const scroller = useRef<ScrollViewInstance>(null);
  const isStill = useReducedMotion();
  const entrance = useSharedValue(enters && !isStill ? 0 : 1);

  useEffect(() => {
    if (enters) entrance.set(withTiming(1, timings[enters]));
  }, [enters, entrance]);

  const toggleLike = (id: string) =>
    setLiked((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
  // A sheet at the end reaches the bottom edge and pads itself.
  const last = sections.at(-1);
  const isFlush = last?.kind === 'panel' && last.shape === 'sheet';

  return (
    <SampleContext value={{ ...host, enters, entrance, liked, toggleLike }}>
      <Box fill={ground.veil ?? ground.fill ?? 'page'} style={layout.fill}>
        <Drawing picture={ground.picture} blurRadius={ground.blur} style={StyleSheet.absoluteFill} />
        {ground.veil && <View style={[StyleSheet.absoluteFill, { backgroundColor: ground.veil }]} />}
        {host.render(sections.slice(0, fixed))}
        {fixed < sections.length && (
          <ScrollView
            ref={scroller}
            style={layout.fill}
            contentContainerStyle={[
              layout.sections,
              { paddingTop: fixed ? 16 : 0, paddingBottom: isFlush ? 0 : hasBackToTop ? 72 : 24 },
            ]}
          >
            {host.render(sections.slice(fixed))}
          </ScrollView>
        )}
        {hasBackToTop && (
          <Touchable
            label="Scroll to the top"
            onPress={() => scroller.current?.scrollTo({ y: 0, animated: !isStill })}
            style={[layout.middle, styles.corner]}
          >
            <Box fill="accent" style={[layout.middle, layout.raised, styles.disc]}>
              <Icon name="caret-up" size={16} />
            </Box>
          </Touchable>
        )}
      </Box>
    </SampleContext>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 16, bottom: 16 },
  disc: { width: 40, height: 40, borderRadius: 20 },
});
