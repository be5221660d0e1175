import { useIsFocused, useNavigation } from '@react-navigation/native';

import { CustomPortal } from './CustomPortal';

type Props = {
  visible: boolean;
  text: string;
  /** By default the screen closes. */
  onDone?: () => void;
};

/** Confirms a save, with "DONE". It shows only while its screen is focused. */
export function SavedDialog({ visible, text, onDone }: Props) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const done = () => navigation.isFocused() && (onDone ?? navigation.goBack)();
  return visible && isFocused && <CustomPortal visible mainText={text} doneText="DONE" hideDialog={done} />;
}
