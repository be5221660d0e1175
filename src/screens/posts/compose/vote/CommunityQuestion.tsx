import { VoteComposer } from './VoteComposer';

export default function CommunityQuestion() {
  return <VoteComposer type="QNA" />;
}
