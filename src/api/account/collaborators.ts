/*
 * Describes three collaborator endpoints as typed rows: a read that lists the collaborators for an
 * offering, and two posts that first send a phone number and then submit it again with the otp.
 */
import { post, read } from '../row';

/**
 * Both spellings of the id are optional, so a reader has to cope with either one, both or neither.
 */
export type CollaboratorRecord = { _id?: string; id?: string; image?: string; type?: string };

export const collaboratorRows = {
  getListOfCollaboratorsForACreator: read<
    { offeringId: string | null; offeringType: string | null },
    { status: boolean; data?: CollaboratorRecord[] }
  >('/api/collaborator/auth/collaborators'),
  sendOTPCollab: post<
    { phoneNumber: string; countryCode: string | null },
    { status?: boolean; message?: string; data?: { phoneNumber: string } }
  >('/api/collaborator/sendotp', { changes: [] }),
  verifyOTPCollabv2: post<{ phoneNumber: string; otp: string; nm: string }, { message?: string }>(
    '/api/collaborator/verifyotp',
    { changes: [] },
  ),
};
