import { type HostInstance, TextInput } from 'react-native';

export const focusedInput = () => TextInput.State.currentlyFocusedField() as unknown as HostInstance | null;
