import { VoteComposer } from './VoteComposer';

export default function CommunityPoll() {
  return <VoteComposer type="POLL" />;
}
