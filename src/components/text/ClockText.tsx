import type { ComponentProps } from 'react';

import { useClock } from '@/lib/clock';

import { Text } from './Text';

type Props = Omit<ComponentProps<typeof Text>, 'children'> & { text: (now: number) => string };

/** A text that changes with the time, such as "5 minutes ago". Nothing around it renders again. */
export function ClockText({ text, ...props }: Props) {
  const shown = useClock(text);
  return shown ? <Text {...props}>{shown}</Text> : null;
}
