import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useClock } from '@/lib/clock';
import { formatTime } from '@/lib/format/time';

import { DayLabel } from '../look/DayLabel';
import { useConversation } from './context';
import { dayText } from './rows';

const LINGER = 1000;

export type FloatingDayHandle = {
  /** Sets the timestamp of the topmost visible row. */
  setTime: (time: string) => void;
  show: () => void;
};

/** Floating date label shown while scrolling. Updated through a ref, so scrolling re-renders nothing else. */
export function FloatingDay({ ref }: { ref: Ref<FloatingDayHandle> }) {
  const { isInterestBased } = useConversation();
  const [day, setDay] = useState('');
  const text = useClock((now) => dayText(day, now));
  const [isShown, setIsShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(
    ref,
    () => ({
      setTime: (time) => setDay(formatTime(time, 'YYYY-MM-DD')),
      show() {
        setIsShown(true);
        clearTimeout(timer.current);
        timer.current = setTimeout(() => setIsShown(false), LINGER);
      },
    }),
    [],
  );
  useEffect(() => () => clearTimeout(timer.current), []);

  if (!isShown || !text) return null;
  return (
    <View testID="floating-day" aria-hidden style={styles.place}>
      <DayLabel text={text} isInterestBased={isInterestBased} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' } });
