import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PostPlayer } from '@/components/player/PostPlayer';
import { useSideways } from '@/components/player/useSideways';
import { palette } from '@/config/palette';
import type { ScreenProps } from '@/navigation/params';

/** Milliseconds that the screen takes to rotate back to portrait. */
const TURN = 500;

/** Full-screen video in landscape. */
export default function VideoPostFS({ route }: ScreenProps<'VideoPostFS'>) {
  const { playURL = '', thumbnailUrl, currentTime } = route.params ?? {};
  const navigation = useNavigation();
  const [isLeaving, setIsLeaving] = useState(false);

  useSideways(!isLeaving);
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(() => navigation.goBack(), TURN);
    return () => clearTimeout(timer);
  }, [isLeaving, navigation]);

  return (
    <View style={styles.screen}>
      <PostPlayer
        source={playURL}
        thumbnail={thumbnailUrl}
        isFullScreen
        currentTime={currentTime}
        controlsTimeout={4000}
        onBackPress={() => setIsLeaving(true)}
        onFullScreenPress={() => setIsLeaving(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.black } });
