import { useNavigationState } from '@react-navigation/native';

/** False while the screen is a tab of the home, which has no way back. */
export const useIsPushed = () => useNavigationState(({ type, index }) => type === 'stack' && index > 0);
