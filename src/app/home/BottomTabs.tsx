import { Text } from '@/components/Text';
import { useHomeStands } from '@/state/navigation/openWhenReady';

export function BottomTabs() {
  useHomeStands();
  return <Text>Home</Text>;
}
