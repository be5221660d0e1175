import type { CertificateFields } from '../../src/api/account/courses';
import type { CommunityAnswers } from '../answer';
import type { State } from '../state';

const credentialOf = (courseId: string, memberId: string) => `${courseId}-${memberId}`;

/** The certificate fields of a course or cohort response, for a member who has earned it. */
export function certificateOf(state: State, courseId: string, memberId: string): CertificateFields {
  const credential = credentialOf(courseId, memberId);
  return {
    certificate_url: '/media/document.pdf',
    certificate_credential_id: credential,
    is_certificate_sent: true,
    is_certificate_seen: state.seenCertificates.includes(credential),
  };
}

export const certificateAnswers: CommunityAnswers = {
  getCertificateStatus({ courseId }, { state, member }) {
    state.seenCertificates.push(credentialOf(courseId, member().id));
    return {};
  },
  fetchCertificateDetails: (_body, { path }) => ({
    linked_share_complete_url: `https://profiles.example/add-certificate?certId=${path.split('/').at(-1)}`,
  }),
};
