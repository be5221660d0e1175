import { AccessibilityInfo } from 'react-native';

let isOn = false;

/** Keeps `isScreenReaderOn` up to date. */
export function followScreenReader() {
  void AccessibilityInfo.isScreenReaderEnabled().then((enabled) => (isOn = enabled));
  AccessibilityInfo.addEventListener('screenReaderChanged', (enabled) => (isOn = enabled));
}

export const isScreenReaderOn = () => isOn;

/** Announces a text to screen readers. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
