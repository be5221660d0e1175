import { type Call, type CommunityAnswers, Refusal } from '../answer';
import { findPost } from './store';

function vote(body: { activity_id: string; selected_option_id: number }, { state, member }: Call) {
  const { media, votes } = findPost(state, body.activity_id);
  const option = media?.[0]?.options?.find(({ option_id }) => option_id === body.selected_option_id);
  if (!option) throw new Refusal(400, { message: 'There is no such option' });
  if (votes[member().id]) throw new Refusal(400, { message: 'You have answered already' });
  votes[member().id] = option.option_id;
  option.count += 1;
  return {};
}

export const voteAnswers: CommunityAnswers = { submitPoll: vote, submitQnA: vote };
