import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { SwipeTabs } from '@/components/lists/SwipeTabs';
import { NoContent } from '@/components/query/NoContent';
import { useRequest } from '@/components/query/useRequest';
import { palette } from '@/config/palette';
import { sleep } from '@/lib/sleep';
import { showSnackbar } from '@/state/snackbar';

import { Sample } from './parts';

const tabsOf = (...titles: string[]) =>
  titles.map((title) => ({
    key: title,
    title,
    content: (
      <View style={styles.page}>
        <NoContent subText={`The page of "${title}"`} />
      </View>
    ),
  }));

export function ScreenSamples() {
  const [name, setName] = useState('');
  const [hasFooter, setHasFooter] = useState(false);
  const [isSaving, run] = useRequest(showSnackbar);
  const save = () => void run(() => sleep(1500));
  return (
    <>
      <Sample name="FormScreen">
        <View style={[styles.frame, styles.tall]}>
          <FormScreen
            title="New group"
            isSaving={isSaving}
            onSave={hasFooter ? undefined : save}
            footer={hasFooter && <Button label="Create" busy={isSaving} onPress={save} />}
          >
            <FormField label="Name" value={name} onChangeText={setName} />
            <SwitchRow label="Button in the footer" value={hasFooter} onChange={setHasFooter} />
          </FormScreen>
        </View>
      </Sample>
      <Sample name="SwipeTabs: two, many">
        <View style={styles.frame}>
          <SwipeTabs tabs={tabsOf('Upcoming', 'Past')} />
        </View>
        <View style={styles.frame}>
          <SwipeTabs tabs={tabsOf('Members', 'Earnings', 'Bookings', 'Affiliate payouts', 'Coupons')} />
        </View>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  frame: { height: 140, overflow: 'hidden', borderWidth: 1, borderRadius: 12, borderColor: palette.seperator },
  tall: { height: 310 },
  page: { flex: 1, justifyContent: 'center' },
});
