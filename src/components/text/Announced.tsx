import { useEffect } from 'react';
import { Text, type TextProps } from 'react-native';

import { announce } from '@/platform/voiceOutput';

/** A text that voice output reads out as soon as it shows. */
export function Announced({ children, ...rest }: TextProps & { children: string }) {
  useEffect(() => announce(children), [children]);
  return (
    <Text accessibilityRole="alert" {...rest}>
      {children}
    </Text>
  );
}
