import { BottomTabs } from './BottomTabs';

export const AllConversationScreen = () => <BottomTabs />;
