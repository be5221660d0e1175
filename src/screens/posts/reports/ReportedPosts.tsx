import { ReportQueue } from './ReportQueue';

export default function ReportedPosts() {
  return <ReportQueue kind="POST" />;
}
