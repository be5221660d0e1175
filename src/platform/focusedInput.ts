import { TextInput } from 'react-native';

/** The field that is being typed in, if any. */
export const focusedInput = () => TextInput.State.currentlyFocusedInput();
