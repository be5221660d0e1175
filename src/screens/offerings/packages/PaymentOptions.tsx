import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { PackagePlan, PaymentOption } from '@/api/records';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { copyLink, shareUrl, type ShareWords } from '@/features/selling/links';
import { useAppSelector } from '@/state/store';

import { planPrice, planTitle } from './packageRules';

/** A card for each payment option; at most one is expanded. */
export function PaymentOptions({ options, packageName }: { options: PaymentOption[]; packageName: string }) {
  const [openId, setOpenId] = useState<string>();
  return options.map((option, index) => {
    const isOpen = option.id === openId;
    const title = `Payment Link - ${index + 1}`;
    return (
      <View key={option.id} style={styles.card}>
        <Touchable
          label={title}
          aria-expanded={isOpen}
          onPress={() => setOpenId(isOpen ? undefined : option.id)}
          style={styles.head}
        >
          <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={palette.grayLight} />
          <Text style={textStyles.label}>{title}</Text>
        </Touchable>
        {isOpen && <OptionDetails option={option} packageName={packageName} />}
      </View>
    );
  });
}

function OptionDetails({
  option: { ref_code, link, plans },
  packageName,
}: {
  option: PaymentOption;
  packageName: string;
}) {
  const domain = useAppSelector(({ activeComm }) => activeComm.communityDomain);
  const communityName = useAppSelector(({ community }) => community.name ?? '');
  const message = (purpose: string) => `Use this link to ${purpose} ${packageName} from ${communityName}  \n`;
  return (
    <View style={styles.details}>
      {!!domain && !!ref_code && (
        <LinkField
          heading="Detail page link"
          // Not `createUrl`, which would add the admin's token to a link that is passed on.
          url={`https://${domain}/pick-package/${ref_code}`}
          lines={1}
          words={{ title: 'Details page link', message: message('view details of') }}
        />
      )}
      {!!link && (
        <LinkField
          heading="Direct payment link"
          url={link}
          words={{ title: 'Payment Link', message: message('purchase') }}
        />
      )}
      {!!plans?.length && (
        <View style={styles.group}>
          <Text style={textStyles.note}>Subscription plans</Text>
          {plans.map((plan) => (
            <Plan key={plan.id} plan={plan} />
          ))}
        </View>
      )}
    </View>
  );
}

type LinkProps = { heading: string; url: string; lines?: number; words: ShareWords };

function LinkField({ heading, url, lines, words }: LinkProps) {
  const copy = () => void copyLink(url);
  return (
    <View style={styles.group}>
      <Text style={textStyles.note}>{heading}</Text>
      <View style={styles.box}>
        <Touchable label={`Copy ${heading.toLowerCase()}`} onPress={copy} onLongPress={copy} style={styles.link}>
          <PlainText numberOfLines={lines} style={styles.url}>
            {url}
          </PlainText>
        </Touchable>
        <IconButton
          icon="share-social-outline"
          label={`Share ${heading.toLowerCase()}`}
          size={22}
          color={themeColors.primary_color}
          onPress={() => void shareUrl(url, words)}
        />
      </View>
    </View>
  );
}

const Plan = ({ plan }: { plan: PackagePlan }) => (
  <View>
    <Text style={textStyles.body}>{planTitle(plan)}</Text>
    <PlainText style={textStyles.label}>
      {planPrice(plan.price, plan.currency)}
      {'  '}
      {!!plan.upsell_price && (
        <PlainText style={styles.struck}>{planPrice(plan.upsell_price, plan.currency)}</PlainText>
      )}
    </PlainText>
  </View>
);

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 12, borderColor: palette.seperator },
  head: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  details: { gap: 16, padding: 12, borderTopWidth: 1, borderColor: palette.seperator },
  group: { gap: 8 },
  box: { flexDirection: 'row', alignItems: 'center', borderRadius: 8, backgroundColor: palette.itemSep },
  link: { flex: 1, justifyContent: 'center', paddingLeft: 12, paddingVertical: 8 },
  url: { ...textStyles.note, color: palette.textBlack },
  struck: { ...textStyles.note, fontWeight: '400', textDecorationLine: 'line-through' },
});
