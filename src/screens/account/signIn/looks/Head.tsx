import { StyleSheet, View } from 'react-native';

import { Image } from '@/components/pictures/Image';
import { useWindowHeight } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { buildConfig } from '@/config/build';
import { fontStyles } from '@/config/fonts';
import { useAppSelector } from '@/state/store';

import type { Logo, Look } from './look';

/** Takes up its space before the app dump has loaded. */
export function BrandLogo({ size, place, radius }: Logo) {
  const { app_logo, community_app_dump } = useAppSelector(({ appDump }) => appDump);
  const borderRadius = radius ?? community_app_dump?.first_screens?.image_border_radius ?? 10;
  return (
    <View style={[styles.logo, place === 'corner' && styles.corner, { width: size, height: size, borderRadius }]}>
      {app_logo ? <Image source={app_logo} contentFit="contain" transition={150} style={styles.fill} /> : null}
    </View>
  );
}

/** On lower screens, the keyboard and the button at the foot leave room for little more than the form. */
const ROOMY = 700;

/** The share of the screen's height that stays empty above the head. */
function spaceAbove({ logo, ground }: Look) {
  if (ground.band || ground.hasCard || logo?.place === 'corner') return 0;
  return logo ? 0.06 : 0.2;
}

export function Head({ look }: { look: Look }) {
  const { logo, title, ground } = look;
  const height = useWindowHeight();
  const { words, size, lines, color = ground.ink } = title;
  const dumpName = useAppSelector(({ appDump }) => appDump.app_name);
  const name = (words === 'dumpName' && dumpName) || buildConfig.app_name;
  const { light, bold } = typeof words === 'string' ? { light: undefined, bold: name } : words;
  const isCentred = logo?.place !== 'corner';
  const isTight = !isCentred && height < ROOMY;

  return (
    <View style={[!ground.band && !isTight && styles.head, { marginTop: height * spaceAbove(look) }]}>
      <View
        style={[
          styles.brand,
          isCentred && styles.middle,
          logo?.place === 'beside' && styles.row,
          isTight && styles.tight,
        ]}
      >
        {logo && <BrandLogo {...logo} size={isTight ? logo.size / 2 : logo.size} />}
        <Text
          role="heading"
          // A longer name from the app dump must not push the form down.
          numberOfLines={words === 'dumpName' ? 1 : undefined}
          adjustsFontSizeToFit={words === 'dumpName'}
          style={[styles.title, isCentred && styles.centred, { fontSize: size, lineHeight: size * 1.25, color }]}
        >
          {light && <Text style={[fontStyles.CircularStdLight, { color }]}>{light}</Text>}
          <Text style={{ color }}>{bold}</Text>
        </Text>
      </View>
      {lines && (
        <View style={styles.lines}>
          {lines.map((line) => (
            <Text key={line} style={[styles.line, { color }]}>
              {line}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  logo: { overflow: 'hidden' },
  corner: { alignSelf: 'flex-end' },
  head: { marginBottom: 16 },
  brand: { gap: 16 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row' },
  tight: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...fontStyles.CircularStdBold, flexShrink: 1, maxWidth: '100%' },
  centred: { textAlign: 'center' },
  lines: { marginTop: 20 },
  line: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
