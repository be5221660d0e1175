import { RefreshControl, type RefreshControlProps } from 'react-native';

import { themeColors } from '@/config/theme';

export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl colors={[themeColors.primary_color]} tintColor={themeColors.primary_color} {...props} />
);
