import { post } from '../row';

type KycAnswer = string | string[];

type KycAnswers = {
  /** The community. */
  offeringId: string;
  offeringType: 'community';
  /** One for each question, in order. */
  kycDetails: { label: string; answer?: KycAnswer }[];
  creatorId: string;
  /** Answers by question key, for the questions that require it. */
  follower_meta_data: Record<string, KycAnswer>;
};

export const kycRows = {
  updateKYC: post<KycAnswers>('/api/userverification/kyc'),
};
