/*
 * Lists a creator's collaborators and adds new ones after a code check. A collaborator added this
 * way has the phone number as its id, so verifying the same number twice doesn't list it twice.
 */
import type { CollaboratorRecord } from '../../src/api/account/collaborators';
import { CODE } from '../account/signIn';
import type { AccountAnswers } from '../answer';
import { refuse } from '../chat/store';
import { portrait } from '../pictures';

export const sampleCollaborators = (): CollaboratorRecord[] => [
  { _id: 'collaborator-meera', image: portrait('meera'), type: 'Webinar' },
  { _id: 'collaborator-rohan', image: portrait('rohan'), type: 'Courses' },
  { _id: 'collaborator-sana', image: portrait('sana'), type: 'LockedMessage' },
];

export const collaboratorAnswers: AccountAnswers = {
  getListOfCollaboratorsForACreator: (_body, { state }) => ({ status: true, data: state.collaborators }),

  // Keeps only digits and plus signs: "+00 12-34" becomes "+001234".
  sendOTPCollab: ({ phoneNumber }) => ({ status: true, data: { phoneNumber: phoneNumber.replace(/[^+\d]/g, '') } }),

  verifyOTPCollabv2({ phoneNumber, otp }, { state: { collaborators, members } }) {
    if (otp !== CODE) refuse(400, "That code isn't right.");
    if (!collaborators.some(({ _id }) => _id === phoneNumber)) {
      // The picture is undefined when no member has exactly this number.
      collaborators.unshift({ _id: phoneNumber, image: members.find(({ phone }) => phone === phoneNumber)?.picture });
    }
    return {};
  },
};
