import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { SwipeTabs } from '@/components/lists/SwipeTabs';
import { NoContent } from '@/components/query/NoContent';
import { palette } from '@/config/palette';
import { sleep } from '@/lib/sleep';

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
  const [hasFooter, setHasFooter] = useState(false);
  const form = useForm({
    subject: 'Group',
    id: undefined,
    load: () => ({ name: '' }),
    send: () => sleep(1500),
    done: () => ({ message: 'Saved', next: 'stay' }),
    staysInMemory: true,
  });
  return (
    <>
      <Sample name="FormScreen">
        <View style={[styles.frame, styles.tall]}>
          <FormScreen
            title="New group"
            form={form}
            footer={hasFooter && <Button label="Create" busy={form.isBusy} onPress={form.save} />}
          >
            <FormField label="Name" {...form.bind('name')} />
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
