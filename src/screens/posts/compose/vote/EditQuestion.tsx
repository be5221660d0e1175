import { VoteEditor } from './VoteEditor';

export default function EditQuestion() {
  return <VoteEditor type="QNA" />;
}
