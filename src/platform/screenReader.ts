import { AccessibilityInfo } from 'react-native';

import { isIoS } from './os';

let isOn = false;

/** Keeps `isScreenReaderOn` up to date. */
export function followScreenReader() {
  void AccessibilityInfo.isScreenReaderEnabled().then((enabled) => (isOn = enabled));
  AccessibilityInfo.addEventListener('screenReaderChanged', (enabled) => (isOn = enabled));
}

export const isScreenReaderOn = () => isOn;

/** Announces a text to screen readers, after what iOS says about the pressed button. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** Announces what Android does by itself: React Native has live regions only there (react-native 0.88.2). */
export const announceOnIoS = (text: string) => void (isIoS && announce(text));
