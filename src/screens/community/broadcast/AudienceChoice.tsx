import type { UseQueryResult } from '@tanstack/react-query';
import { View } from 'react-native';

import type { PackageRecord } from '@/api/records';
import { ChoiceRow } from '@/components/forms/ChoiceRow';
import { QueryView } from '@/components/query/QueryView';
import { FeedSelector } from '@/features/selling/FeedSelector';
import { toggled } from '@/lib/lists';

import { RequiredLabel } from '../promotion/RequiredLabel';
import { type Audience, AUDIENCES, type Broadcast, offeredAudiences } from './broadcast';

type Props = {
  form: Broadcast;
  audience: Audience;
  packages: UseQueryResult<PackageRecord[]>;
  onChange: (changes: Partial<Broadcast>) => void;
  /** Keeps the audience on show, which isn't an edit. */
  onKeep: (changes: Pick<Broadcast, 'audience'>) => void;
};

const NO_PACKAGES = "The packages couldn't be loaded.";

const idOf = (item?: PackageRecord) => item?.id ?? item?._id ?? '';

export function AudienceChoice({ form, audience, packages, onChange, onKeep }: Props) {
  /** Packages that arrive late must not change the audience that is shown. */
  function retry() {
    onKeep({ audience });
    void packages.refetch();
  }

  return (
    <>
      <View role="radiogroup" aria-label="Send this broadcast to">
        <RequiredLabel text="Send this broadcast to" />
        {offeredAudiences(form, !!packages.data?.length).map((key) => (
          <ChoiceRow
            key={key}
            label={AUDIENCES[key].label}
            checked={key === audience}
            onPress={() => onChange({ audience: key })}
          />
        ))}
      </View>
      <QueryView query={{ ...packages, error: packages.error && NO_PACKAGES, refetch: retry }}>
        {(list) =>
          audience === 'not-all' && (
            <FeedSelector
              noSelectAll
              headerText="Choose packages whose followers you'd like to send a broadcast push notification to"
              feedSpaces={list.map((item) => ({ name: item.name, selected: form.packageIds.includes(idOf(item)) }))}
              selectFeed={(index) => onChange({ packageIds: toggled(form.packageIds, idOf(list[index])) })}
            />
          )
        }
      </QueryView>
    </>
  );
}
