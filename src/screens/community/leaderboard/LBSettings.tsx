import { useQuery } from '@tanstack/react-query';
import type { Ref } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { communityApi, requireRecord } from '@/api';
import type { AwardSetting, LeaderboardConfig } from '@/api/community/leaderboard';
import { DiscardDialog } from '@/components/dialogs/DiscardDialog';
import { Switch } from '@/components/forms/controls';
import { FormField } from '@/components/forms/FormField';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { useLeaveQuestion } from '@/components/forms/LeaveGuard';
import { PlainField } from '@/components/forms/PlainField';
import { useForm } from '@/components/forms/useForm';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { CoinIcon } from '@/features/leaderboard/icons';
import { useSpaceScope, WENT_WRONG } from '@/state/community/requests';

import { exceeds, limitOf, problemOf, typedPoints } from './points';

const frame = { title: 'Leaderboard Settings', header: 'community' } as const;

type AwardProps = {
  innerRef: Ref<TextInputInstance>;
  award: AwardSetting;
  limit: number;
  onChange: (award: AwardSetting) => void;
};

function AwardRow({ innerRef, award, limit, onChange }: AwardProps) {
  const { name, enabled, points } = award;
  const isTooHigh = exceeds(award, limit);
  return (
    <View style={styles.row}>
      <View style={styles.fill}>
        <Text style={textStyles.body}>{name}</Text>
        {isTooHigh && <Announced style={styles.error}>{`Coin value cannot exceed ${limit}`}</Announced>}
      </View>
      <PlainField
        ref={innerRef}
        accessibilityLabel={`Coins for ${name}`}
        aria-disabled={!enabled}
        editable={enabled}
        keyboardType="number-pad"
        maxLength={5}
        placeholder="0"
        placeholderTextColor={palette.hint}
        value={String(points ?? '')}
        onChangeText={(text) => onChange({ ...award, points: typedPoints(text) ?? points })}
        style={[styles.points, !enabled && styles.disabled, isTooHigh && styles.invalid]}
      />
      <Switch
        accessibilityLabel={name}
        value={enabled}
        onValueChange={(value) => onChange({ ...award, enabled: value })}
      />
    </View>
  );
}

function PointsForm({ config, community_id }: { config: LeaderboardConfig; community_id: string }) {
  const { is_leaderboard_enabled, is_leaderboard_public, is_awards_enabled, coin_details: coin } = config;
  const question = useLeaveQuestion();
  const limit = limitOf(config);
  const form = useForm({
    subject: 'Leaderboard settings',
    id: 'only',
    load: () => ({ name: coin?.name ?? '', awards: config.settings.awards?.awards ?? [] }),
    check: ({ awards }) => problemOf(awards, limit),
    send: ({ name, awards }) =>
      communityApi.saveLBsettings({
        is_leaderboard_enabled,
        is_leaderboard_public,
        community_id,
        coin_details: { name, image: coin?.image },
        settings: { awards: { is_awards_enabled, awards } },
      }),
    done: () => ({ dialog: 'Successfully updated leaderboard settings!' }),
    otherwise: WENT_WRONG,
  });
  const { awards } = form.values;

  return (
    <FormScreen {...frame} form={form}>
      <View style={styles.group}>
        <Text style={textStyles.label}>Coin name</Text>
        <View style={styles.row}>
          <CoinIcon uri={coin?.image} size={44} />
          <View style={styles.fill}>
            <FormField label="Coin name" placeholder="Enter the coin name for your community" {...form.bind('name')} />
          </View>
        </View>
      </View>
      <View style={styles.head}>
        <Text role="heading" style={styles.heading}>
          Award settings
        </Text>
        <Text style={textStyles.label}>Coins</Text>
        <CoinIcon uri={coin?.image} size={18} />
      </View>
      {awards.map((award, index) => (
        <AwardRow
          key={index}
          innerRef={form.at(`awards.${index}`)}
          award={award}
          limit={limit}
          onChange={(changed) => form.change({ awards: awards.map((other) => (other === award ? changed : other)) })}
        />
      ))}
      {question && (
        <DiscardDialog
          visible
          text="You are exiting the page. Changes you’ve made will be discarded"
          onStay={question.stay}
          onDiscard={question.leave}
        />
      )}
    </FormScreen>
  );
}

export default function LBSettings() {
  const { community_id } = useSpaceScope();
  const query = useQuery({
    ...oncePerVisit,
    queryKey: ['leaderboardSettings', community_id],
    queryFn: async () => requireRecord((await communityApi.getLBsettings({ community_id })).data, 'settings'),
  });
  return (
    <FormLoader {...frame} query={query}>
      {(config) => <PointsForm config={config} community_id={community_id} />}
    </FormLoader>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  group: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 8, paddingRight: 56 },
  heading: { ...textStyles.label, flex: 1, textDecorationLine: 'underline' },
  error: { ...textStyles.caption, color: palette.red },
  points: {
    width: 72,
    minHeight: 44,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.inputBorder,
    fontSize: 16,
    textAlign: 'center',
    color: palette.textBlack,
  },
  disabled: { backgroundColor: palette.itemSep, color: '#A2A2A2' },
  invalid: { borderColor: palette.red, outlineColor: palette.red },
});
