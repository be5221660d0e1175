import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text as PlainText, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { ChannelRecord, CreatorProfile } from '@/api/account/channels';
import type { OfferCheckResult } from '@/api/account/coupons';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import type { OfferedKind } from '@/features/chats/kinds';
import { AffiliateShare } from '@/features/selling/AffiliateShare';
import { planAddress } from '@/features/selling/checkout';
import { CouponCodeBlock } from '@/features/selling/CouponCodeBlock';
import { FoldedDescription } from '@/features/selling/FoldedDescription';
import { PlanRow } from '@/features/selling/PlanRow';
import type { Receipt } from '@/state/links/purchases';
import { openUrl } from '@/state/links/salesPage';

import { ChatBackdrop } from '../look/ChatBackdrop';
import { ChatPicture } from '../look/ChatPicture';

type Props = {
  kind: OfferedKind;
  record: ChannelRecord;
  creatorProfile?: CreatorProfile;
  receipt: Receipt;
};

const PICTURE = 60;

function Creator({ kind, creatorProfile: { f_n = '', l_n = '', p_pic } = {} }: Pick<Props, 'kind' | 'creatorProfile'>) {
  const name = [f_n, l_n].filter(Boolean).join(' ');
  return (
    <View style={styles.creator}>
      <LinearGradient colors={[palette.pinkGradient1, palette.pinkGradient2]} style={styles.band} />
      {p_pic || f_n ? (
        <View style={styles.frame}>
          <ChatPicture uri={p_pic} name={f_n} size={PICTURE} keepsCase />
        </View>
      ) : null}
      {name ? <PlainText style={styles.name}>{name}</PlainText> : null}
      <Text style={styles.caption}>{`${kind.title} creator`}</Text>
    </View>
  );
}

function NotMemberUI({ kind, record, creatorProfile, receipt }: Props) {
  const [coupon, setCoupon] = useState<OfferCheckResult>();
  const isPublished = record.c_published_flag !== false;
  const plans = (isPublished && record.c_plan_array) || [];

  async function check(offer: string) {
    const channelID = record.id || record._id;
    return (await asPromise(accountApi.verifyZoveOffer, { channelID, offer, type: kind.couponType })).data;
  }
  const buy = (planID: string) => planID && openUrl(planAddress(record, planID, coupon?.code), receipt);

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
      <View style={styles.card}>
        <Creator kind={kind} creatorProfile={creatorProfile} />
        <View style={styles.body}>
          {record.c_des ? <FoldedDescription text={record.c_des} /> : null}
          {plans.length > 0 && (
            <View style={styles.plans}>
              <Text accessibilityRole="header" style={styles.title}>
                Subscription Plans
              </Text>
              {plans.map((plan) => (
                <PlanRow key={plan.planID} plan={plan} coupon={coupon} onPress={() => buy(plan.planID)} />
              ))}
            </View>
          )}
          <CouponCodeBlock coupon={coupon} onChange={setCoupon} check={check} />
          {record.isAffiliateApplicableForSharing && <AffiliateShare record={record} rewardSign={kind.rewardSign} />}
          {!isPublished && (
            <Text style={styles.notice}>
              {`This ${kind.name} is not yet published on Zove. Please come back later to buy the subscription.`}
            </Text>
          )}
        </View>
      </View>
    </ScrollView>
  );
}

/** Shown to non-members of a paid chat. Keyed by chat, so a coupon doesn't carry over to another. */
export default function Paywall(props: Props) {
  return (
    <View style={styles.fill}>
      <ChatBackdrop />
      <NotMemberUI key={props.record._id} {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 25, paddingTop: 60, paddingBottom: 32 },
  card: { borderRadius: 16, backgroundColor: palette.pureWhite, boxShadow: '0 2px 12px rgba(0, 0, 0, 0.15)' },
  creator: { alignItems: 'center', gap: 2, padding: 16 },
  band: { ...StyleSheet.absoluteFill, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  frame: {
    marginTop: -PICTURE / 2 - 20,
    marginBottom: 4,
    padding: 4,
    borderRadius: PICTURE,
    backgroundColor: palette.pureWhite,
  },
  name: { ...fontStyles.CircularStdBold, fontSize: 18, lineHeight: 24, textAlign: 'center', color: palette.textBlack },
  caption: { fontSize: 14, lineHeight: 20, color: palette.blackVarient },
  body: { gap: 16, padding: 16 },
  plans: { gap: 8 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 17, color: palette.textBlack },
  notice: {
    padding: 12,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: palette.pureWhite,
    backgroundColor: palette.deepOrange,
  },
});
