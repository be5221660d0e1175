/*
 * Covers the screen with a badge, its name and a description once a module is finished. The
 * component holds no state: its parent decides when to mount it and removes it through the two
 * callbacks. The close button calls onClose, while the badge and the Continue button both call
 * onContinue. It is rendered through a Portal, so it is not confined to the layout of the screen
 * that mounts it.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import type { CourseModule } from '@/api/account/courses';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { useLayer, WindowInsets } from '@/components/overlays/layers';
import { Portal } from '@/components/overlays/Portal';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { buildSettings } from '@/platform/buildValues';

import { badgeNameOf } from '../courseRules';
import { BadgePicture, Confetti } from '../pictures';
import type { JourneyKind } from './kinds';

/**
 * Without a configured image it draws five circles around one centre. Each has an opacity of 0.05,
 * so they add up to about 0.23 in the middle, where all five overlap, and fade outwards. The
 * 'slice' setting fills the screen and crops what sticks out.
 */
const Backdrop = () =>
  buildSettings.completionBackdropImageUrl ? (
    <Image source={buildSettings.completionBackdropImageUrl} style={StyleSheet.absoluteFill} />
  ) : (
    <Svg aria-hidden width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="xMidYMid slice">
      {[18, 24, 30, 36, 42].map((radius) => (
        <Circle key={radius} cx={50} cy={44} r={radius} fill={palette.offeringAccent} opacity={0.05} />
      ))}
      <Confetti />
    </Svg>
  );

type Props = { module: CourseModule; kind: JourneyKind; onClose: () => void; onContinue: () => void };

/** Presents the badge of a module that was just completed, over the whole screen. */
export function Award({ module, kind, onClose, onContinue }: Props) {
  // The insets are added to the padding below because the backdrop runs under the system bars
  // while the content must stay clear of them.
  const { top, bottom } = use(WindowInsets);
  // Registers the award as an open layer with onClose, so a dismissal through the layers acts like
  // the close button and not like Continue.
  useLayer(true, onClose);
  const name = badgeNameOf(module);
  // An empty description falls back to the sentence as well, because of the || operator.
  const description = module.badges?.description || `Earned on completing ${module.group_name ?? ''} module.`;
  return (
    <Portal>
      <Animated.View entering={FadeIn} role="dialog" aria-label={name} accessibilityViewIsModal style={styles.screen}>
        <View style={StyleSheet.absoluteFill}>
          <Backdrop />
        </View>
        <View style={[styles.content, { paddingTop: top + 8, paddingBottom: bottom + 24 }]}>
          <IconButton
            icon="close"
            label="Close"
            size={30}
            color={palette.pureWhite}
            onPress={onClose}
            style={styles.close}
          />
          <Touchable label={`${name}. ${description}`} onPress={onContinue} style={styles.middle}>
            <BadgePicture badge={module.badges} isActive size={250} shape={kind.badgeShape} />
            <Text style={styles.name}>{name}</Text>
            <Text style={styles.description}>{description}</Text>
          </Touchable>
          <Button label="Continue" onPress={onContinue} />
        </View>
      </Animated.View>
    </Portal>
  );
}

/**
 * The black ground lies behind the backdrop and keeps the white texts readable while an image is
 * loading.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: palette.black },
  content: { flex: 1, paddingHorizontal: 16 },
  close: { alignSelf: 'flex-end' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  name: {
    ...textStyles.title,
    marginTop: 12,
    fontSize: 30,
    lineHeight: 36,
    textAlign: 'center',
    color: palette.pureWhite,
  },
  description: { ...textStyles.body, textAlign: 'center', color: palette.pureWhite },
});
