import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GradientButton } from '@/components/buttons/GradientButton';
import { IconButton } from '@/components/buttons/IconButton';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormField } from '@/components/forms/FormField';
import { useForm } from '@/components/forms/useForm';
import { HEADER_HEIGHT } from '@/components/sizes';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { useDraft, writeDraft } from './draft';
import { CUSTOM, isWrongPrice, LIFETIME, offeredPeriods, type PlanForm, planOf, problemOf, withPlan } from './plans';
import { Step } from './Step';

export default function CommunitySubscription() {
  const navigation = useNavigation();
  // Read once, or the added plan's period would vanish from the field while the screen closes.
  const [plans] = useState(useDraft().communityPlans ?? []);
  const [problem, setProblem] = useState<string>();
  const form = useForm({
    subject: 'Plan',
    id: undefined,
    staysInMemory: true,
    load: (): PlanForm => ({ price: '', days: '' }),
    check: (values) => problemOf(plans, values),
    // The wizard's last step sends the plans.
    send: async (values) => withPlan(plans, planOf(values)!),
    done(communityPlans) {
      writeDraft({ communityPlans });
      return { ifLeft: 'Plan added' };
    },
    showError: setProblem,
  });
  const { period, price } = form.values;
  const isCustom = period === CUSTOM;
  const priceBorder = isWrongPrice(price) ? palette.red : undefined;

  const priceField = (
    <FormField
      label="Price in rupees"
      placeholder="0"
      keyboardType="number-pad"
      // An affix would stay hidden until the field has focus or text.
      icon={<MaterialIcons name="currency-rupee" size={18} color={palette.grayLight} />}
      outlineColor={priceBorder ?? themeColors.secondary_color}
      activeOutlineColor={priceBorder ?? themeColors.primary_color}
      {...form.bind('price')}
    />
  );

  return (
    <Step
      top={
        <View style={styles.top}>
          <IconButton icon="close" label="Close" color={palette.textBlack} onPress={() => navigation.goBack()} />
          <Text accessibilityRole="header" style={textStyles.heading}>
            Subscription Plans
          </Text>
        </View>
      }
      footer={<GradientButton label="Add Subscription" disabled={!planOf(form.values)} onPress={form.save} />}
    >
      <View style={styles.box}>
        <Text style={textStyles.label}>Select Subscription Type</Text>
        <View style={styles.row}>
          <Dropdown
            label="Subscription Type"
            placeholder="Select one"
            options={offeredPeriods(plans).map((value) => ({ value, label: value }))}
            {...form.pick('period')}
            style={styles.half}
          />
          <View style={styles.half}>
            {isCustom ? (
              <FormField
                key="days"
                label="Days"
                placeholder="days"
                keyboardType="number-pad"
                maxLength={5}
                {...form.bind('days')}
              />
            ) : (
              priceField
            )}
          </View>
        </View>
        {isCustom && priceField}
        {period === LIFETIME && (
          <Text style={textStyles.note}>
            This is a one time price for your community, which will give a lifetime access to your users
          </Text>
        )}
      </View>
      {problem ? (
        <Announced style={styles.error}>{problem}</Announced>
      ) : (
        <Text style={textStyles.note}>Enter a value between 1 and 4.5L</Text>
      )}
    </Step>
  );
}

const styles = StyleSheet.create({
  top: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderColor: themeColors.secondary_color,
  },
  box: { gap: 12, padding: 12, borderWidth: 1, borderRadius: 12, borderColor: palette.inputBorder },
  row: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  error: { ...textStyles.note, color: palette.danger },
});
