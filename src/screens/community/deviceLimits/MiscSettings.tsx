import { type Ref, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { communityApi } from '@/api';
import { IconButton } from '@/components/buttons/IconButton';
import { FormScreen } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { announceOnIoS } from '@/platform/screenReader';
import { setDeviceLimits } from '@/state/slices/community';
import { store } from '@/state/store';

import { type Limit, limitsOf, problemOf } from './limits';

type FieldProps = { ref: Ref<ViewInstance>; name: string; value: Limit; onChange: (limit: Limit) => void };

function LimitField({ ref, name, value, onChange }: FieldProps) {
  // A limit that is switched off and on again keeps its number.
  const [last, setLast] = useState(1);

  function toggle(isOn: boolean) {
    if (value !== null) setLast(value);
    onChange(isOn ? last : null);
  }

  function step(next: number) {
    onChange(next);
    announceOnIoS(String(next));
  }

  return (
    <View ref={ref} style={styles.field}>
      <SwitchRow
        label={`Set ${name} Device limit`}
        icon="phone-portrait-outline"
        value={value !== null}
        onChange={toggle}
      />
      {value !== null && (
        <View style={styles.stepper}>
          <IconButton
            icon="remove"
            label={`Decrease ${name} limit`}
            disabled={value < 2}
            onPress={() => step(value - 1)}
          />
          <Text aria-live="polite" style={styles.count}>
            {value}
          </Text>
          <IconButton icon="add" label={`Increase ${name} limit`} onPress={() => step(value + 1)} />
        </View>
      )}
    </View>
  );
}

export default function MiscSettings() {
  const form = useForm({
    subject: 'Device limits',
    id: 'only',
    load: () => limitsOf(store.getState().community),
    check: problemOf,
    send: communityApi.saveDeviceLimit,
    done(_reply, limits) {
      store.dispatch(setDeviceLimits(limits));
      return { dialog: 'Successfully updated device limits!!' };
    },
    otherwise: 'Unable to update settings,Please try again!',
  });
  return (
    <FormScreen title="Device Limit" header="community" form={form}>
      <LimitField ref={form.at('device_limit')} name="App" {...form.pick('device_limit')} />
      <LimitField ref={form.at('course_device_limit')} name="Course" {...form.pick('course_device_limit')} />
      <Text style={textStyles.note}>
        Note: Course maximum device allowed to log into with same number cannot exceed community device access number
      </Text>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  field: { gap: 4, paddingBottom: 16, borderBottomWidth: 1, borderColor: palette.seperator },
  stepper: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 32,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  count: { ...textStyles.heading, minWidth: 44, textAlign: 'center' },
});
