import type { ReactNode } from 'react';
import { StyleSheet, Text as PlainText, type TextProps as PlainTextProps } from 'react-native';

import { palette } from '@/config/palette';
import { getCurrencyPrefix, numberLocalisation } from '@/lib/format/numbers';

import { useWording } from './wording';

type TextProps = PlainTextProps & {
  /** Shows the child as a number in Indian grouping. */
  number?: boolean;
  /** Puts the rupee sign in front of that number. */
  currency?: boolean;
};

function numberText(child: ReactNode, currency: boolean) {
  if (!/^\s*[-+]?(\d+\.?\d*|\.\d+)\s*$/.test(String(child))) return '';
  return (currency ? getCurrencyPrefix() : '') + numberLocalisation(child);
}

export function Text({ children, number = false, currency = false, style, ...rest }: TextProps) {
  const wording = useWording();
  return (
    <PlainText style={[styles.text, style]} {...rest}>
      {number ? numberText(children, currency) : wording(children)}
    </PlainText>
  );
}

const styles = StyleSheet.create({ text: { color: palette.black, textAlign: 'left' } });
