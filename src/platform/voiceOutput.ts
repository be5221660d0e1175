import { AccessibilityInfo } from 'react-native';

let isOn = false;
AccessibilityInfo.isScreenReaderEnabled().then((enabled) => (isOn = enabled));
AccessibilityInfo.addEventListener('screenReaderChanged', (enabled) => (isOn = enabled));

export const isVoiceOutputOn = () => isOn;

/** Reads out what has just appeared. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
