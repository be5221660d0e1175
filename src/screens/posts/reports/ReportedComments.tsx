import { ReportQueue } from './ReportQueue';

export default function ReportedComments() {
  return <ReportQueue kind="COMMENT" />;
}
