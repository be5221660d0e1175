import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DayLabel } from '../look/DayLabel';
import { useConversation } from './context';
import { dayText } from './rows';

const LINGER = 1000;

export type FloatingDayHandle = {
  /** Of the row at the top. */
  setTime: (time: string) => void;
  show: () => void;
};

/** The day of what is being scrolled through. The list tells it by its handle, so that scrolling redraws nothing else. */
export function FloatingDay({ ref }: { ref: Ref<FloatingDayHandle> }) {
  const { isInterestBased } = useConversation();
  const [text, setText] = useState('');
  const [isShown, setIsShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(ref, () => ({
    setTime: (time) => setText(dayText(time)),
    show() {
      setIsShown(true);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setIsShown(false), LINGER);
    },
  }));
  useEffect(() => () => clearTimeout(timer.current), []);

  if (!isShown || !text) return null;
  return (
    <View testID="floating-day" aria-hidden style={styles.place}>
      <DayLabel text={text} isInterestBased={isInterestBased} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' } });
