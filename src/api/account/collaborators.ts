import { post } from '../row';
import type { SendOtpReply } from './signIn';

export type CollaboratorRecord = { _id?: string; id?: string; image?: string; type?: string };

export const collaboratorRows = {
  getListOfCollaboratorsForACreator: post<
    { offeringId: string; offeringType: string },
    { status: boolean; data: CollaboratorRecord[] }
  >('/api/collaborator/auth/collaborators'),
  sendOTPCollab: post<
    { phoneNumber: string; countryCode: string },
    SendOtpReply & { status?: boolean; data?: { phoneNumber: string } }
  >('/api/collaborator/sendotp'),
  verifyOTPCollabv2: post<{ phoneNumber: string; otp: string; nm: string }, { message?: string }>(
    '/api/collaborator/verifyotp',
  ),
};
