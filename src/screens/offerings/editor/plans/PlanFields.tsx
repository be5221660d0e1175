import { View } from 'react-native';

import type { PlanInput } from '@/api/records';
import { Dropdown, type DropdownOption } from '@/components/forms/Dropdown';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { NumberField } from '@/components/forms/NumberField';
import type { Typed } from '@/lib/format/typedNumbers';

type Plan<Period> = Pick<PlanInput, 'channelPrice' | 'channelDays'> & { channelPeriod: Period };

type Props<Period> = {
  plan: Plan<Period>;
  periods: DropdownOption<Period>[];
  hasShortLabels: boolean;
  isInDialog?: boolean;
  onChange: (changes: Partial<Plan<Period>>) => void;
};

type PriceProps = { label?: string; value: Typed; onChange: (text: string) => void };

export const PriceField = ({ label = 'Price', ...field }: PriceProps) => (
  <NumberField label={label} icon="cash-outline" placeholder="Set price" {...field} />
);

/** The period, days and price of one plan. */
export function PlanFields<Period extends string>(props: Props<Period>) {
  const { plan, periods, hasShortLabels, isInDialog, onChange } = props;
  const periodLabel = hasShortLabels ? 'Period' : 'Payment Period';
  return (
    <>
      <View>
        <FieldLabel icon="calendar-outline" text={periodLabel} />
        <Dropdown
          label={periodLabel}
          placeholder="Select"
          options={periods}
          value={plan.channelPeriod}
          isInDialog={isInDialog}
          onChange={(channelPeriod) => onChange({ channelPeriod })}
        />
      </View>
      {plan.channelPeriod === 'custom' && (
        <NumberField
          label="Days"
          icon="calendar-number-outline"
          placeholder="Days"
          value={plan.channelDays}
          onChange={(channelDays) => onChange({ channelDays })}
        />
      )}
      <PriceField
        label={hasShortLabels ? 'Price' : 'Access price'}
        value={plan.channelPrice}
        onChange={(channelPrice) => onChange({ channelPrice })}
      />
    </>
  );
}
