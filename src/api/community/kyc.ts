import { post } from '../row';

/** One of the community's onboarding questions. */
export type KycField = {
  key: string;
  label: string;
  /** "text_field", "dropdown", "searchable-dropdown", "multi_check_box", "date_picker", "date" or "tnc". */
  type: string;
  keyboard_type?: string;
  option?: string[];
  required?: boolean;
  regex?: string;
  /** Bounds of a "number" answer; 0 means no bound. */
  min?: number;
  max?: number;
  errorMessage?: string;
  /** Also sends the answer in `follower_meta_data`. */
  saveInFollower?: boolean;
  /** The URL of a "tnc" question's terms. */
  href?: string;
};

export type KycAnswer = string | string[];

export type KycAnswers = {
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
  updateKYC: post<KycAnswers>('/api/userverification/kyc', { changes: [] }),
};
