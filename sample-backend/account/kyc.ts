import type { KycField } from '../../src/api/community/kyc';
import type { CommunityAnswers } from '../answer';

export const QUESTIONS: KycField[] = [
  { key: 'name', label: 'Full name', type: 'text_field', required: true, errorMessage: 'Please enter your name' },
  {
    key: 'exp',
    label: 'Years of investing',
    type: 'text_field',
    keyboard_type: 'number',
    max: 60,
    errorMessage: 'Please enter up to 60 years',
  },
  {
    key: 'working_industry',
    label: 'Your industry',
    type: 'dropdown',
    option: ['Banking', 'Education', 'Health care', 'Software', 'Other'],
    required: true,
    saveInFollower: true,
  },
  {
    key: 'income',
    label: 'Yearly income',
    type: 'dropdown',
    option: ['Under ₹5 lakh', '₹5 to 15 lakh', 'Over ₹15 lakh'],
  },
  { key: 'location', label: 'Your city', type: 'searchable-dropdown', saveInFollower: true },
  { key: 'dob', label: 'Date of birth', type: 'date_picker' },
  {
    key: 'goals',
    label: 'What are you saving for?',
    type: 'multi_check_box',
    option: ['A home', 'Education', 'Retirement'],
  },
  { key: 'selfie', label: 'A selfie', type: 'camera', required: true },
  { key: 'terms', label: 'Terms', type: 'tnc', required: true, href: 'https://example.com/terms' },
];

export const kycAnswers: CommunityAnswers = {
  updateKYC(_body, { state, member }) {
    state.onboarded.push(member().id);
    return {};
  },
};
