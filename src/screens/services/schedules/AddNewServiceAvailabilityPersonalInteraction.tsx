import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { SwipeTabs } from '@/components/lists/SwipeTabs';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import type { ServicesRoutes } from '@/navigation/params/services';

import { look } from '../parts';
import { useFormQuery } from '../requests';
import { editableSchedules } from './scheduleRules';
import { ScheduleTab } from './ScheduleTab';
import { settingsForm } from './settingsRules';
import { SettingsTab } from './SettingsTab';
import { zoneName } from './timeZones';

/** Throws if the response has no `data`: saving the defaults would overwrite what is stored. */
async function fetchAvailability() {
  const { data } = await asPromise(accountApi.getScheduleAndSettings, {});
  return { schedules: editableSchedules(data.schedule), settings: settingsForm(data.settings) };
}

type Props = { route: { params: ServicesRoutes['AddNewServiceAvailabilityPersonalInteraction'] } };

export default function AddNewServiceAvailabilityPersonalInteraction({ route: { params } }: Props) {
  const query = useFormQuery(['availabilityForm'], fetchAvailability);
  const [savedZone, setSavedZone] = useState<string>();
  return (
    <View style={look.fill}>
      <ScreenHeader title="Confirm availability" />
      <QueryView query={query}>
        {({ schedules, settings }) => (
          <SwipeTabs
            tabs={[
              {
                key: 'schedule',
                title: 'Schedule',
                content: (
                  <View style={look.fill}>
                    <Text style={styles.zone}>
                      {`The hours are in the time zone of ${zoneName(savedZone ?? settings.timezone)}. You can change it in Settings.`}
                    </Text>
                    <ScheduleTab initial={schedules} fromService={params?.fromService} />
                  </View>
                ),
              },
              { key: 'settings', title: 'Settings', content: <SettingsTab initial={settings} onZone={setSavedZone} /> },
            ]}
          />
        )}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({ zone: { ...textStyles.note, paddingVertical: 12, paddingHorizontal: 16 } });
