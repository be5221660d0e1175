import { useEffect } from 'react';
import { Text, type TextProps } from 'react-native';

import { announce } from '@/platform/screenReader';

/** Text that screen readers announce when it appears or changes. */
export function Announced({ children, ...rest }: TextProps & { children: string }) {
  useEffect(() => announce(children), [children]);
  return (
    <Text accessibilityRole="alert" {...rest}>
      {children}
    </Text>
  );
}
