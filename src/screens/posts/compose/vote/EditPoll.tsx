import { VoteEditor } from './VoteEditor';

export default function EditPoll() {
  return <VoteEditor type="POLL" />;
}
