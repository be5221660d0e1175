import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Carousel } from '@/components/lists/Carousel';
import { useWindowWidth } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { buildConfig } from '@/config/build';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { goBack } from '@/navigation/rootNavigation';
import { useIsPushed } from '@/navigation/useIsPushed';
import { tokenStorage } from '@/platform/tokenStorage';
import { useAppSelector } from '@/state/store';

import { startWizard } from '../create/draft';

const SLIDES = [
  {
    que: 'Boost Engagement',
    ans: 'Community makes it interactive for you and your members to react and comment on your activities. ',
  },
  {
    que: 'Earn More',
    ans: 'Communities will help you market your  current, future and old offerings, making your earning 2X. Additionally you can profit more by making your community paid.',
  },
];
const EDGE = 20;
const START = 'Start Your Community';

/** Welcomes a user who has no community yet. */
export default function Landing() {
  const logo = useAppSelector(({ appDump }) => appDump.app_logo);
  const isPushed = useIsPushed();
  const width = useWindowWidth() - 2 * EDGE;
  const wording = useWording();
  const [firstName, setFirstName] = useState('');
  useEffect(() => {
    void tokenStorage.fetchToken('userFirstName').then((name) => setFirstName(name || ''));
  }, []);

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {isPushed && <IconButton icon="arrow-back" label="Back" color={color} onPress={goBack} style={styles.back} />}
      <Avatar uri={logo} name={buildConfig.app_name} size={50} borderRadius={12} />
      <Text role="heading" style={styles.welcome}>{`Welcome ${firstName}`}</Text>
      <Text style={styles.caption}>Start Your Community on Zove</Text>
      <Touchable label={wording(START)} onPress={startWizard} style={styles.start}>
        <Text style={styles.startLabel}>{START}</Text>
      </Touchable>
      <View style={styles.gap} />
      <View style={{ width }}>
        <Carousel
          paged
          count={SLIDES.length}
          step={width}
          advanceAfter={4000}
          dots={{ most: SLIDES.length, style: styles.dot, litStyle: styles.litDot, rowStyle: styles.dots }}
        >
          {SLIDES.map(({ que, ans }) => (
            <View key={que} tabIndex={0} style={[styles.slide, { width }]}>
              <Text style={styles.que}>{que}</Text>
              <Text style={styles.ans}>{ans}</Text>
            </View>
          ))}
        </Carousel>
      </View>
    </ScrollView>
  );
}

const color = palette.pureWhite;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeColors.primary_color },
  content: { flexGrow: 1, alignItems: 'center', paddingTop: 80, paddingBottom: 24, paddingHorizontal: EDGE },
  back: { position: 'absolute', top: 4, left: 4 },
  welcome: { ...textStyles.title, marginTop: 24, textAlign: 'center', color },
  caption: { ...textStyles.body, marginTop: 8, textAlign: 'center', color: palette.grayVar3 },
  start: {
    alignSelf: 'stretch',
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 32,
    borderRadius: 12,
    backgroundColor: color,
  },
  startLabel: { ...textStyles.label, fontSize: 17, color: themeColors.primary_color },
  // Shrinks on short screens, to keep the slides in view.
  gap: { flexGrow: 1, minHeight: 32, maxHeight: 200 },
  slide: {
    flexGrow: 1,
    gap: 8,
    padding: 20,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    borderRadius: 12,
    backgroundColor: themeColors.secondary_color,
  },
  que: { ...textStyles.heading, ...fontStyles.CircularStdBold, color },
  ans: { ...textStyles.note, color },
  dots: { alignItems: 'center', marginTop: 15 },
  dot: { width: 4, height: 4, backgroundColor: color },
  litDot: { width: 6, height: 6 },
});
