import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, Suspense, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { cleanRecorder } from '@/components/audio/audioPlayer';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { isIoS } from '@/platform/os';
import { showSnackbar } from '@/state/snackbar';

import { useConversation } from '../conversation/context';
import { HOLD } from '../messages/row';

const Recorder = lazy(() => import('./Recorder'));

const LABEL = 'Record voice message';
const NOT_ALLOWED = 'Zove does not have permission to record voice message';

/** Also preloads the recorder, so a failed import rejects here instead of crashing the screen on render. */
async function loadMicrophone() {
  const [{ microphone }] = await Promise.all([import('@/platform/microphone'), import('./Recorder')]);
  return microphone;
}

const showFailure = () => showSnackbar(isIoS ? NOT_ALLOWED : 'Please try Again.');

async function explain() {
  cleanRecorder();
  const isAllowed = await (await loadMicrophone()).ask();
  showSnackbar(isAllowed || isIoS ? 'Keep holding mic button to record voice message' : NOT_ALLOWED);
}

/** On Android, the long press that triggers the permission prompt doesn't start a recording. */
async function mayRecord() {
  cleanRecorder();
  const microphone = await loadMicrophone();
  if (await microphone.isAllowed()) return true;
  const isAllowed = await microphone.ask();
  if (isAllowed && isIoS) return true;
  showSnackbar(isAllowed ? ' hold mic button again to record voice message' : NOT_ALLOWED);
  return false;
}

/** A long press records a voice message; a tap shows a hint. */
export function Microphone() {
  const { channel } = useConversation();
  // Stores the channel, so a recording goes to the chat in which it started.
  const [asked, setAsked] = useState({ channel, take: 0 });
  const record = () =>
    void mayRecord().then((may) => may && setAsked(({ take }) => ({ channel, take: take + 1 })), showFailure);

  return (
    <>
      <Pressable
        role="button"
        aria-label={LABEL}
        accessibilityActions={[{ name: 'record', label: LABEL }]}
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'record' && record()}
        delayLongPress={HOLD}
        onPress={() => void explain().catch(() => showSnackbar(NOT_ALLOWED))}
        onLongPress={record}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Ionicons name="mic" size={22} color={palette.pureWhite} />
      </Pressable>
      {asked.take > 0 && asked.channel === channel && (
        <Suspense>
          <Recorder channel={channel} take={asked.take} onFailed={showFailure} />
        </Suspense>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: themeColors.primary_color,
  },
  pressed: { opacity: 0.8, transform: [{ scale: 1.15 }] },
});
