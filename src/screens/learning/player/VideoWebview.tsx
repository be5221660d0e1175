import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { PlayerButton } from '@/components/player/PlayerButton';
import { Loader } from '@/components/query/Loader';
import { useRunning } from '@/components/useRunning';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { isIoS } from '@/platform/os';
import { hostOf } from '@/platform/pages';
import { VideoPage } from '@/platform/videoPage';

import type { Lesson } from './lesson';
import { Unavailable } from './Unavailable';
import { WebPlayback } from './webPlayback';

/** Plays a lesson in a web view, with the browser's own controls. */
export function VideoWebview({ lesson, onBack }: { lesson: Lesson; onBack: () => void }) {
  const [playback] = useState(() => new WebPlayback(lesson));
  const [html, setHtml] = useState<string>();
  const [isLoaded, setIsLoaded] = useState(false);
  const [attempt, setAttempt] = useState(0);
  useRunning(!!html);

  // The page is mounted only while the screen has focus, so that it can't play behind another screen.
  useFocusEffect(
    useCallback(() => {
      let isFocused = true;
      void playback.page().then((page) => isFocused && setHtml(page));
      return () => {
        isFocused = false;
        setHtml(undefined);
        playback.flush();
      };
    }, [playback]),
  );

  async function restart() {
    const page = await playback.page();
    setHtml((former) => former && page);
    setAttempt((former) => former + 1);
  }

  if (!hostOf(lesson.videoUrl)) return <Unavailable onBack={onBack} />;
  return (
    <View style={styles.fill}>
      <View style={styles.header}>
        <PlayerButton icon="arrow-back" label="Back" size={26} onPress={onBack} />
        <Text numberOfLines={2} style={styles.note}>
          {lesson.web_player_note}
        </Text>
      </View>
      <View style={styles.fill}>
        {html && (
          <VideoPage
            key={attempt}
            html={html}
            onLoad={() => setIsLoaded(true)}
            onMessage={(message) => playback.receive(message)}
            onEnd={() => void restart()}
          />
        )}
        {!isLoaded && (
          <View style={styles.loading}>
            <Loader color={palette.pureWhite} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 8, paddingRight: 32, paddingVertical: 4 },
  note: {
    flex: 1,
    color: palette.pureWhite,
    ...(isIoS ? { ...fontStyles.CircularStdBold, fontSize: 16 } : { ...fontStyles.CircularStdMedium, fontSize: 12 }),
  },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: isIoS ? palette.black : undefined, pointerEvents: 'none' },
});
