import { NewChat } from './ChatEditors';
import { channelKind } from './chatKinds';

export default function AddChannel() {
  return <NewChat kind={channelKind} />;
}
