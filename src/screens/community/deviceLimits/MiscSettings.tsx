import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { IconButton } from '@/components/buttons/IconButton';
import { SavedDialog } from '@/components/dialogs/SavedDialog';
import { useEdit } from '@/components/forms/edits';
import { FormScreen } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { setDeviceLimits } from '@/state/slices/community';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

import { bodyOf, differs, type Limit, limitsOf, problemOf } from './limits';

function LimitField({ name, limit, onChange }: { name: string; limit: Limit; onChange: (limit: Limit) => void }) {
  const { isOn, count } = limit;
  const step = (by: number) => () => onChange({ isOn, count: count + by });
  return (
    <View style={styles.field}>
      <SwitchRow
        label={`Set ${name} Device limit`}
        icon="phone-portrait-outline"
        value={isOn}
        onChange={(value) => onChange({ count, isOn: value })}
      />
      {isOn && (
        <View style={styles.stepper}>
          <IconButton icon="remove" label={`Decrease ${name} limit`} disabled={count < 2} onPress={step(-1)} />
          <Text aria-live="polite" style={styles.count}>
            {count}
          </Text>
          <IconButton icon="add" label={`Increase ${name} limit`} onPress={step(1)} />
        </View>
      )}
    </View>
  );
}

export default function MiscSettings() {
  const [start] = useState(() => limitsOf(store.getState().community));
  const [limits, setLimits] = useState(start);
  const [isSaved, setIsSaved] = useState(false);
  const [isSaving, run] = useRequest(showSnackbar);

  useEdit(differs(limits, start), false);

  function save() {
    const problem = problemOf(limits);
    if (problem) return showSnackbar(problem);
    const body = bodyOf(limits);
    void run(
      () => communityApi.saveDeviceLimit(body),
      () => {
        store.dispatch(setDeviceLimits(body));
        setIsSaved(true);
      },
      'Unable to update settings,Please try again!',
    );
  }

  return (
    <FormScreen title="Device Limit" header="community" onSave={save} isSaving={isSaving}>
      <LimitField name="App" limit={limits.app} onChange={(app) => setLimits({ ...limits, app })} />
      <LimitField name="Course" limit={limits.course} onChange={(course) => setLimits({ ...limits, course })} />
      <Text style={textStyles.note}>
        Note: Course maximum device allowed to log into with same number cannot exceed community device access number
      </Text>
      <SavedDialog visible={isSaved} text="Successfully updated device limits!!" />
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
