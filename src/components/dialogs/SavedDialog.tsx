import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { useMarkSaved } from '../forms/edits';
import { CustomPortal } from './CustomPortal';

type Props = {
  visible: boolean;
  text: string;
  /** "DONE" by default. */
  button?: string;
  /** By default the screen closes. */
  onDone?: () => void;
};

/** Confirms a save, and then closes the screen. */
export function SavedDialog({ visible, text, button = 'DONE', onDone }: Props) {
  const navigation = useNavigation();
  const markSaved = useMarkSaved();
  useEffect(() => {
    if (visible) markSaved();
  }, [visible, markSaved]);
  const done = () => navigation.isFocused() && (onDone ?? navigation.goBack)();
  return visible && <CustomPortal visible mainText={text} doneText={button} hideDialog={done} />;
}
