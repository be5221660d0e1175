import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

const FAR_ENOUGH = 80;

/** Pull-to-refresh for browsers. Render it inside the scrolling element. */
export function PullToRefresh({ refreshing, onRefresh }: RefreshControlProps) {
  const place = useRef<View>(null);
  const [distance, setDistance] = useState(0);
  const pull = useEffectEvent((next: number) => setDistance(next));
  const release = useEffectEvent(() => {
    setDistance(0);
    if (distance >= FAR_ENOUGH && !refreshing) onRefresh?.();
  });

  useEffect(() => {
    const scroller = (place.current as unknown as HTMLElement).parentElement!;
    let start: number | undefined;
    const listeners = {
      touchstart({ touches }: TouchEvent) {
        start = scroller.scrollTop <= 0 ? touches[0]?.clientY : undefined;
      },
      touchmove({ touches }: TouchEvent) {
        if (start === undefined || !touches[0]) return;
        pull(scroller.scrollTop <= 0 ? Math.max(0, touches[0].clientY - start) : 0);
      },
      touchend: () => release(),
      touchcancel: () => pull(0),
    };
    scroller.style.position = 'relative';
    // Prevents the browser's own pull-to-refresh from reloading the page.
    scroller.style.overscrollBehaviorY = 'contain';
    const all = Object.entries(listeners) as [keyof typeof listeners, EventListener][];
    all.forEach(([type, listener]) => scroller.addEventListener(type, listener, { passive: true }));
    return () => all.forEach(([type, listener]) => scroller.removeEventListener(type, listener));
  }, []);

  const shown = refreshing ? FAR_ENOUGH : Math.min(distance, FAR_ENOUGH);
  return (
    <View ref={place} style={styles.place}>
      {shown > 0 && (
        <View style={[styles.disc, { opacity: shown / FAR_ENOUGH, transform: [{ translateY: shown / 2 - 24 }] }]}>
          <ActivityIndicator accessibilityLabel="Refreshing" color={themeColors.primary_color} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, alignItems: 'center', pointerEvents: 'none' },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    justifyContent: 'center',
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.25)',
  },
});
