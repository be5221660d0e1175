import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { useSignal } from '@/lib/signal';
import { isSampleRoute } from '@/navigation/params/designs';
import { currentRoute } from '@/navigation/rootNavigation';

import type { IconName } from '../icons';
import { Announced } from '../text/Announced';
import { shownToast, type ToastIcon } from './toast';
import { useHideOnLeave } from './useHideOnLeave';

const looks: Record<ToastIcon, { color: string; icon?: IconName }> = {
  success: { color: '#1B7F3B', icon: 'checkmark-circle' },
  danger: { color: palette.danger, icon: 'alert-circle' },
  warning: { color: '#8A5300', icon: 'warning' },
  info: { color: '#2457B8', icon: 'information-circle' },
  none: { color: palette.labelBg },
};

const hide = () => shownToast.set(undefined);

const isOverSample = () => isSampleRoute(currentRoute());

/** Mount once, at the root. */
export function ToastHost() {
  const toast = useSignal(shownToast);
  const { top, bottom } = useSafeAreaInsets();
  // At the top it would cover the strip that labels a sample design.
  const isAtBottom = useSyncExternalStore(shownToast.subscribe, isOverSample);
  const padding = isAtBottom ? { paddingBottom: bottom + 12 } : { paddingTop: top + 12 };

  useHideOnLeave(toast?.icon === 'danger' ? toast : undefined, hide);
  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(hide, toast.duration);
    return () => clearTimeout(timer);
  }, [toast]);

  if (!toast) return null;
  const { color, icon } = looks[toast.icon];
  return (
    <Animated.View
      entering={FadeInUp.duration(200)}
      exiting={FadeOutUp.duration(150)}
      style={[styles.place, isAtBottom ? { bottom: 0 } : { top: 0 }]}
    >
      <Pressable onPress={hide} style={[styles.box, padding, { backgroundColor: color }, toast.style]}>
        {icon && <Ionicons name={icon} size={24} color={palette.pureWhite} />}
        <View style={styles.texts}>
          <Announced style={styles.message}>{toast.message}</Announced>
          {toast.description ? <Announced style={styles.description}>{toast.description}</Announced> : null}
        </View>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0 },
  box: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  message: { ...fontStyles.CircularStdMedium, fontSize: 16, lineHeight: 22, color: palette.pureWhite },
  description: { fontSize: 14, lineHeight: 20, color: palette.pureWhite },
});
