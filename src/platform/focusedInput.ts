import { TextInput } from 'react-native';

/** The field that is being typed in, if any. */
export const focusedInput = () =>
  TextInput.State.currentlyFocusedInput() as ReturnType<typeof TextInput.State.currentlyFocusedInput> | null;
