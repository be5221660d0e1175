import { post } from '../row';

type KycAnswer = string | string[];

type KycAnswers = {
  /** The community. */
  offeringId: string;
  offeringType: 'community';
  /** One for each question, in order. */
  kycDetails: { label: string; answer?: KycAnswer }[];
  creatorId: string;
  /** By the question's key, where the question asks for it. */
  follower_meta_data: Record<string, KycAnswer>;
};

export const kycRows = {
  updateKYC: post<KycAnswers>('/api/userverification/kyc'),
};
