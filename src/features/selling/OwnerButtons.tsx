import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { ActionButton } from './ActionButton';
import type { OwnerAction } from './ownerActions';
import { Section } from './Section';

export const DashboardButton = (props: { icon: IconName; label: string; onPress: () => void }) => (
  <ActionButton {...props} background={`${themeColors.primary_color}14`} />
);

type Props = { action: OwnerAction; perform: (action: OwnerAction) => void };

export const OwnerActionButton = ({ action, perform, label = action.button }: Props & { label?: string }) => (
  <ActionButton label={label} color={palette.pureWhite} background={action.color} onPress={() => perform(action)} />
);

export const ManageAffiliate = (props: Props) => (
  <Section icon="help-circle" title="Manage Affiliate">
    <OwnerActionButton {...props} />
  </Section>
);
