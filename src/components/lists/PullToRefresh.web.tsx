import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View, type ViewInstance } from 'react-native';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

const FAR_ENOUGH = 80;
/** A mouse that moves less than this is clicking, not pulling. */
const DRAG_SLOP = 10;
const COVER = { position: 'fixed', inset: 0, cursor: 'grabbing', pointerEvents: 'auto' } as const;

/**
 * Pull-to-refresh for browsers, by touch or mouse. A list renders it inside the scrolling element; a `ScrollView`
 * passes that element as `children`.
 */
export function PullToRefresh({ refreshing, onRefresh, children }: RefreshControlProps) {
  const wraps = !!children;
  const place = useRef<ViewInstance>(null);
  const [distance, setDistance] = useState(0);
  const [isCovered, setIsCovered] = useState(false);
  const pull = useEffectEvent((next: number) => setDistance(next));
  const release = useEffectEvent((pulled: number) => {
    setDistance(0);
    if (pulled >= FAR_ENOUGH && !refreshing) void onRefresh?.();
  });

  useEffect(() => {
    const element = place.current as unknown as HTMLElement;
    const scroller = (wraps ? element.nextElementSibling : element.parentElement) as HTMLElement;
    const listening = new AbortController();
    const options = { signal: listening.signal, capture: true };
    const passive = { ...options, passive: true };
    let start: number | undefined;
    // The last move may not have rendered yet when the finger lifts.
    let pulled = 0;
    let isDragging = false;

    function begin(y: number | undefined) {
      start = scroller.scrollTop <= 0 ? y : undefined;
      pulled = 0;
    }
    function move(y: number | undefined) {
      if (start === undefined || y === undefined) return;
      pulled = scroller.scrollTop <= 0 ? Math.max(0, y - start) : 0;
      pull(pulled);
    }
    function end() {
      start = undefined;
      release(pulled);
    }
    function cancel() {
      pulled = 0;
      pull(0);
    }
    function pressMouse({ button, clientY, target }: MouseEvent) {
      // Dragging in a field selects its text.
      if (button === 0 && !(target as Element).closest('input, textarea')) begin(clientY);
    }
    function moveMouse({ clientY }: MouseEvent) {
      if (start === undefined) return;
      if (!isDragging && clientY - start > DRAG_SLOP) {
        isDragging = true;
        // Unlike a touch, a mouse drag doesn't cancel the press under it: an overlay takes the release and the click.
        setIsCovered(true);
      }
      if (!isDragging) return;
      getSelection()?.removeAllRanges();
      move(clientY);
    }
    function releaseMouse() {
      if (start === undefined) return;
      isDragging = false;
      setIsCovered(false);
      end();
    }

    scroller.style.position = 'relative';
    // Prevents the browser's own pull-to-refresh from reloading the page.
    scroller.style.overscrollBehaviorY = 'contain';
    scroller.addEventListener('touchstart', ({ touches }) => begin(touches[0]?.clientY), passive);
    scroller.addEventListener('touchmove', ({ touches }) => move(touches[0]?.clientY), passive);
    scroller.addEventListener('touchend', end, passive);
    scroller.addEventListener('touchcancel', cancel, passive);
    scroller.addEventListener('mousedown', pressMouse, options);
    // The browser would drag an image instead.
    scroller.addEventListener('dragstart', (event) => start !== undefined && event.preventDefault(), options);
    window.addEventListener('mousemove', moveMouse, options);
    window.addEventListener('mouseup', releaseMouse, options);
    return () => listening.abort();
  }, [wraps]);

  const shown = refreshing ? FAR_ENOUGH : Math.min(distance, FAR_ENOUGH);
  const indicator = (
    <View ref={place} style={styles.place}>
      {isCovered && <div style={COVER} />}
      {shown > 0 && (
        <View style={[styles.disc, { opacity: shown / FAR_ENOUGH, transform: [{ translateY: shown / 2 - 24 }] }]}>
          <ActivityIndicator accessibilityLabel="Refreshing" color={themeColors.primary_color} />
        </View>
      )}
    </View>
  );
  if (!wraps) return indicator;
  return (
    <View style={styles.fill}>
      {indicator}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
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
