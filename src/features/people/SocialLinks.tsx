import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { withScheme } from '@/lib/format/links';

import { lookOf } from './networks';

type Props = {
  links: { type: string; url: string }[];
  size?: number;
  gap?: number;
  /** Replaces each network's own colour. */
  color?: string;
  /** Ignores presses. */
  isPreview?: boolean;
};

const TARGET = 44;

export const SocialLinks = ({ links, size = 30, gap = 10, color, isPreview = false }: Props) => (
  <View style={[styles.row, { marginHorizontal: -gap / 2 }]}>
    {links.map(({ type, url }, index) => {
      const look = lookOf(type);
      return (
        <IconButton
          key={index}
          icon={look.icon}
          label={look.label}
          size={size}
          color={color ?? look.color}
          onPress={() => !isPreview && void openLinkOrWarn(withScheme(url))}
          // The touch targets overlap, so that the icons are `gap` apart.
          style={{ marginHorizontal: (size + gap - TARGET) / 2 }}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
