import { ScreenHeader } from '@/components/headers/ScreenHeader';

export default function CommunityForm() {
  return <ScreenHeader title="Create Communities" />;
}
