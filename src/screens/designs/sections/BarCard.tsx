import { Pressable, StyleSheet, View } from 'react-native';

import type { Fill } from '../design';
import { Action, type CardProps, Like, PlayMark } from './cardParts';
import { isDark, usePaint, useSample } from './context';
import { Box, Drawing, Entering, Icon, Label, layout, Lines, Opener, PlayButton, Progress } from './pieces';

/** A picture or glyph with texts beside it. */
export function BesideCard(props: CardProps) {
  const {
    item,
    opens,
    fill,
    tint,
    size: [width, height] = [64, 64],
    title,
    action,
    end,
    showsPlay,
    hidesPercent,
  } = props;
  const isActionInside = action?.as !== 'pill';
  return (
    <Opener item={item} opens={opens} style={styles.grown}>
      <Box fill={fill} style={[styles.grown, styles.stacked, !!fill && [styles.beside, layout.raised]]}>
        <View style={[layout.row, styles.grown]}>
          {item.picture && (
            <View style={{ width: width <= 1 ? `${width * 100}%` : width, height }}>
              <Drawing picture={item.picture} style={styles.thumbnail} />
              {showsPlay && <PlayMark size={25} />}
            </View>
          )}
          {item.glyph && (
            <Box fill={tint} style={[layout.middle, styles.tile]}>
              <Icon name={item.glyph} size={30} />
            </Box>
          )}
          <View style={layout.texts}>
            {title !== 'none' && (
              <Label as="label" numberOfLines={2}>
                {item.title}
              </Label>
            )}
            {item.about && <Label as="note">{item.about}</Label>}
            {item.progress === undefined && <Lines lines={item.lines} />}
            {action && isActionInside && <Action {...action} />}
          </View>
          {action && !isActionInside && (
            <View>
              <Action {...action} />
            </View>
          )}
          {end && <Icon name={end} size={end.startsWith('play') ? 36 : 20} color="accent" />}
        </View>
        {item.progress !== undefined && (
          <>
            <Progress value={item.progress} hidesPercent={hidesPercent} />
            <Lines lines={item.lines} />
          </>
        )}
      </Box>
    </Opener>
  );
}

const FLAG = 36;

const Flag = ({ item, tint }: CardProps) => (
  <View style={styles.flag}>
    <Box fill={tint} style={styles.flagText}>
      <Label as="label" numberOfLines={1}>
        {item.title}
      </Label>
    </Box>
    <View style={[styles.slant, { borderBottomColor: tint }]} />
  </View>
);

/** A title with a progress bar. With an `action` its button plays the video; without one the whole card does. */
export function BarCard(props: CardProps) {
  const { item, opens, fill, tint, title, action, like, hidesPercent } = props;
  const { open } = useSample();
  const { paint } = usePaint();
  const isTinted = fill === tint;
  // The fade to white would vanish on a light card.
  const [ground] = [fill ?? []].flat();
  const bar: Fill = !ground ? 'accent' : isDark(paint(ground)) ? [tint, '#ffffff'] : tint;
  const play = action && <PlayButton item={item} opens={opens} />;

  const card = (
    <Box fill={fill} style={[styles.grown, fill ? layout.card : styles.stacked]}>
      {title === 'flag' ? (
        <Flag {...props} />
      ) : (
        title !== 'none' && (
          <Label as="label" numberOfLines={2}>
            {item.title}
          </Label>
        )
      )}
      {item.progress !== undefined && <Progress value={item.progress} fill={bar} hidesPercent={hidesPercent} />}
      {item.picture ? (
        <View style={layout.row}>
          <Drawing picture={item.picture} style={styles.picture} />
          <View>
            {like && <Like item={item} label={like} color="#ff8fc0" />}
            {play}
            <Lines lines={item.lines} />
          </View>
        </View>
      ) : isTinted ? (
        <Box fill={['#ffffff80', '#ffffffcc']} style={styles.inlay}>
          <Lines lines={item.lines} />
        </Box>
      ) : (
        (item.lines || play) && (
          <View style={layout.spread}>
            <View style={layout.shrink}>
              <Lines lines={item.lines} />
            </View>
            {play}
          </View>
        )
      )}
    </Box>
  );

  if (!action)
    return (
      <Opener item={item} opens={opens} style={styles.grown}>
        {card}
      </Opener>
    );
  if (!item.picture) return card;
  return (
    <Entering when="slide" x={300}>
      {/* Not a button itself, so that screen readers reach the buttons inside. */}
      <Pressable accessible={false} tabIndex={-1} onPress={() => opens && open(opens, item.id)}>
        {card}
      </Pressable>
    </Entering>
  );
}

const styles = StyleSheet.create({
  grown: { flexGrow: 1 },
  stacked: { gap: 8 },
  beside: { padding: 12, borderRadius: 12 },
  thumbnail: { flex: 1, borderRadius: 8 },
  tile: { width: 52, height: 52, borderRadius: 12 },
  flag: { flexDirection: 'row', marginLeft: -16 },
  flagText: { flex: 1, minHeight: FLAG, justifyContent: 'center', paddingLeft: 16 },
  slant: { borderBottomWidth: FLAG, borderRightWidth: FLAG, borderRightColor: 'transparent' },
  picture: { flex: 1, height: 130, borderRadius: 8 },
  inlay: { marginTop: 'auto', padding: 12, gap: 8, borderRadius: 12, borderTopLeftRadius: 0 },
});
