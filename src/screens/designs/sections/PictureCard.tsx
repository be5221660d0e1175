import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Action, type CardProps, Like, PlayMark, Stars } from './cardParts';
import { OnDark } from './context';
import { Box, Drawing, Entering, Icon, Label, layout, Lines, Opener, Rule } from './pieces';

function Cover({ item, size: [, height] = [0, 0], fill, title, showsPlay, isVeiled }: CardProps) {
  return (
    <View style={[styles.cover, height ? { height } : styles.wide, !fill && styles.rounded]}>
      <Drawing picture={item.picture} style={StyleSheet.absoluteFill} />
      {isVeiled && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
      {showsPlay && <PlayMark size={64} />}
      {title === 'on' && (
        <LinearGradient colors={['#00000000', '#00000099', '#000000']} locations={[0, 0.99, 1]} style={styles.fade}>
          <OnDark value>
            <Label as="heading" numberOfLines={2} style={styles.overlaid}>
              {item.title}
            </Label>
            {item.rating !== undefined && <Stars rating={item.rating} />}
          </OnDark>
        </LinearGradient>
      )}
      {item.badge && (
        <Box fill="band" style={styles.badge}>
          <Label as="label" style={layout.small}>
            {item.badge}
          </Label>
        </Box>
      )}
    </View>
  );
}

/** A picture with texts above, on or under it. */
export function PictureCard(props: CardProps) {
  const { item, opens, fill, title = 'under', action, end, like } = props;
  const isCentered = title === 'centered';
  const isTitleUnder = title === 'under' || title === 'accent' || isCentered;
  const hasTexts = isTitleUnder || !!item.about || !!item.lines;
  const inset = fill ? styles.boxed : styles.loose;
  const heading = (
    <View style={layout.spread}>
      <Label
        as="label"
        numberOfLines={2}
        color={title === 'accent' ? 'accent' : undefined}
        style={[layout.fill, isCentered && layout.centered]}
      >
        {item.title}
      </Label>
      {end && <Icon name={end} size={24} />}
    </View>
  );

  return (
    <Box fill={fill} style={[styles.grown, !!fill && [styles.rounded, layout.raised]]}>
      <Opener item={item} opens={opens} style={[styles.grown, !!fill && [styles.rounded, styles.clipped]]}>
        {title === 'above' && <View style={inset}>{heading}</View>}
        {item.picture && <Cover {...props} />}
        {hasTexts && (
          <Entering when="rise" y={100} style={[styles.grown, inset]}>
            {isTitleUnder && heading}
            {item.about && (
              <Label as="note" numberOfLines={2}>
                {item.about}
              </Label>
            )}
            {!like && <Lines lines={item.lines} />}
            {action?.as === 'pill' && <Action {...action} />}
          </Entering>
        )}
        {action && action.as !== 'pill' && <Action {...action} />}
      </Opener>
      {like && (
        <>
          <Rule />
          <View style={[layout.spread, styles.foot]}>
            <Like item={item} label={like} color="#5be584" />
            <Lines lines={item.lines} />
          </View>
        </>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  grown: { flexGrow: 1 },
  rounded: { borderRadius: 12 },
  clipped: { overflow: 'hidden' },
  cover: { overflow: 'hidden', justifyContent: 'flex-end' },
  wide: { aspectRatio: 16 / 9 },
  veil: { backgroundColor: '#00000059' },
  fade: { padding: 12, paddingTop: 40, gap: 8 },
  overlaid: { fontWeight: '700', textShadowColor: '#000000a6', textShadowRadius: 6 },
  badge: { position: 'absolute', right: 8, bottom: 8, paddingHorizontal: 8, paddingVertical: 2, borderRadius: 6 },
  boxed: { padding: 12, gap: 4 },
  loose: { paddingVertical: 8, gap: 4 },
  foot: { paddingHorizontal: 12 },
});
