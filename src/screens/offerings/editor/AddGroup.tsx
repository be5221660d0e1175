import { NewChat } from './ChatEditors';
import { groupKind } from './chatKinds';

export default function AddGroup() {
  return <NewChat kind={groupKind} />;
}
