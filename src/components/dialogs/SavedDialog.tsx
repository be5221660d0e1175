import { useIsFocused, useNavigation } from '@react-navigation/native';

import { CustomPortal } from './CustomPortal';

type Props = {
  visible: boolean;
  text: string;
  /** "DONE" by default. */
  button?: string;
  /** By default the screen closes. */
  onDone?: () => void;
};

/** Confirms a save. It shows only while its screen is focused. */
export function SavedDialog({ visible, text, button = 'DONE', onDone }: Props) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const done = () => navigation.isFocused() && (onDone ?? navigation.goBack)();
  return visible && isFocused && <CustomPortal visible mainText={text} doneText={button} hideDialog={done} />;
}
