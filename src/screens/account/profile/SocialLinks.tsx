import { StyleSheet, View } from 'react-native';

import { withScheme } from '@/lib/format/links';
import { IconButton } from '@/components/buttons/IconButton';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';

import { lookOf } from '../links/networks';

export const SocialLinks = ({ links }: { links: { type: string; url: string }[] }) => (
  <View style={styles.row}>
    {links.map(({ type, url }, index) => {
      const { icon, label, color } = lookOf(type);
      return (
        <IconButton
          key={index}
          icon={icon}
          label={label}
          size={30}
          color={color}
          onPress={() => void openLinkOrWarn(withScheme(url))}
          style={styles.link}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -7 },
  // Makes the gap between the icons 10 points.
  link: { marginRight: -4 },
});
