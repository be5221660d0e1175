import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BackdropButton } from '@/components/buttons/BackdropButton';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Loader } from '@/components/query/Loader';
import { Slider } from '@/components/Slider';
import { Text } from '@/components/text/Text';
import { useOnBlur } from '@/components/useOnBlur';
import { useRunning } from '@/components/useRunning';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useSignal } from '@/lib/signal';

import { positionKey } from '../../cohort/cohortRules';
import { ProgressTrack } from '../../cohort/parts';
import { clockText, playbackRates } from '../../playerValues';
import { audioReport, type Place } from '../lessonRules';
import { LessonBody, useStoredPosition } from '../views/parts';
import { type AudioPlayback, createAudioPlayback, LOAD_FAILED } from './audioPlayback';
import artwork from './lockScreenAudio.png';

const STEP = 5;
const HIDE_DELAY = 3000;
const WHITE = palette.pureWhite;

function StepButton({ playback, seconds }: { playback: AudioPlayback; seconds: number }) {
  const isBack = seconds < 0;
  return (
    <Touchable
      label={`${isBack ? 'Back' : 'Forward'} ${STEP} seconds`}
      onPress={() => playback.step(seconds)}
      style={styles.centred}
    >
      <Ionicons name={isBack ? 'play-back' : 'play-forward'} size={24} color={WHITE} />
      <Text style={styles.small}>{`${STEP} s`}</Text>
    </Touchable>
  );
}

function Controls({ playback, onRates }: { playback: AudioPlayback; onRates: () => void }) {
  const { phase, position, duration, rate, isMuted } = useSignal(playback.state);
  const [dragged, setDragged] = useState<number>();
  const isPlaying = phase === 'playing';
  return (
    <>
      <View style={styles.centre}>
        {phase === 'ended' ? (
          <IconButton icon="refresh-circle" label="Replay" size={64} color={WHITE} onPress={playback.play} />
        ) : (
          <>
            <StepButton playback={playback} seconds={-STEP} />
            <IconButton
              icon={isPlaying ? 'pause-circle' : 'play-circle'}
              label={isPlaying ? 'Pause' : 'Play'}
              size={64}
              color={WHITE}
              onPress={isPlaying ? playback.pause : playback.play}
            />
            <StepButton playback={playback} seconds={STEP} />
          </>
        )}
      </View>
      <Slider
        label="Position"
        tapToSeek
        maximumValue={duration || 1}
        // Held still during a drag, or playback would pull the knob back.
        value={dragged ?? position}
        onSlidingStart={() => setDragged(position)}
        onSlidingComplete={(seconds) => {
          setDragged(undefined);
          playback.seek(seconds);
        }}
        minimumTrackTintColor={WHITE}
        maximumTrackTintColor={palette.darkgray}
        thumbTintColor={WHITE}
        style={styles.slider}
      />
      <View style={styles.bottom}>
        <Text style={[styles.text, styles.fill]}>{`${clockText(position)} / ${clockText(duration)}`}</Text>
        <Touchable label={`Speed, ${rate} x`} onPress={onRates} style={styles.centred}>
          <Text style={styles.text}>{`${rate} x`}</Text>
        </Touchable>
        <IconButton
          icon={isMuted ? 'volume-mute' : 'volume-high'}
          label={isMuted ? 'Unmute' : 'Mute'}
          color={WHITE}
          onPress={playback.toggleMute}
        />
      </View>
    </>
  );
}

function CohortAudioPlayer({ place }: { place: Place }) {
  const { module, lesson } = place;
  const [playback] = useState(() =>
    createAudioPlayback({
      url: lesson.audio_obj?.audio_url,
      key: positionKey(module, lesson),
      nowPlaying: { title: lesson.title, artist: lesson.author?.name, artwork },
      reportOf: (position, duration) => audioReport(place, position, duration),
    }),
  );
  useEffect(() => playback.open(), [playback]);
  useOnBlur(playback.suspend);

  const { phase, rate } = useSignal(playback.state);
  const [isRevealed, setIsRevealed] = useState(false);
  const [showsRates, setShowsRates] = useState(false);
  const isPlaying = phase === 'playing';
  useRunning(isPlaying);
  useEffect(() => {
    if (isPlaying || !isRevealed) return;
    const timer = setTimeout(() => setIsRevealed(false), HIDE_DELAY);
    return () => clearTimeout(timer);
  }, [isPlaying, isRevealed]);

  if (phase === 'loading') return <Loader color={WHITE} />;
  if (phase === 'failed') {
    return (
      <View style={[styles.fill, styles.centred]}>
        <Text style={styles.text}>{LOAD_FAILED}</Text>
        <Touchable label="Try again" onPress={playback.retry} style={styles.centred}>
          <Text style={[textStyles.label, styles.retry]}>Try again</Text>
        </Touchable>
      </View>
    );
  }

  const showsControls = !isPlaying || isRevealed;
  return (
    <>
      <BackdropButton
        label={showsControls ? 'Hide controls' : 'Show controls'}
        onPress={() => {
          if (!showsRates) setIsRevealed(!isRevealed);
          setShowsRates(false);
        }}
      >
        {!showsControls && <Ionicons name="musical-notes" size={40} color={palette.gray} />}
      </BackdropButton>
      {showsControls && <Controls playback={playback} onRates={() => setShowsRates(!showsRates)} />}
      {showsControls && showsRates && (
        <View role="radiogroup" aria-label="Speed" style={styles.rates}>
          {playbackRates.map((value) => (
            <Touchable
              key={value}
              role="radio"
              label={`${value} x`}
              aria-checked={value === rate}
              onPress={() => {
                playback.setRate(value);
                setShowsRates(false);
              }}
              style={[styles.rate, styles.centred, value === rate && styles.currentRate]}
            >
              <Text style={styles.text}>{`${value} x`}</Text>
            </Touchable>
          ))}
        </View>
      )}
    </>
  );
}

export function AudioLesson({ place }: { place: Place }) {
  const position = useStoredPosition(place);
  const { title, audio_obj: audio } = place.lesson;
  return (
    <>
      <LessonBody title={title} />
      <View style={styles.panel}>
        <CohortAudioPlayer key={audio?.audio_url} place={place} />
      </View>
      <ProgressTrack position={position} duration={audio?.duration} />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  panel: { height: 225, backgroundColor: palette.black },
  centre: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 32,
    paddingTop: 24,
    pointerEvents: 'box-none',
  },
  slider: { height: 32, marginHorizontal: 16 },
  bottom: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 20, paddingRight: 8 },
  text: { ...textStyles.note, color: WHITE },
  small: { ...textStyles.caption, color: WHITE },
  retry: { color: WHITE, textDecorationLine: 'underline' },
  rates: {
    position: 'absolute',
    right: 12,
    bottom: 48,
    width: 264,
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: 4,
    borderRadius: 12,
    backgroundColor: palette.labelBg,
  },
  rate: { width: 64, borderRadius: 8 },
  currentRate: { backgroundColor: palette.grayLight },
});
