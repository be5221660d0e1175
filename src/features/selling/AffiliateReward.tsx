import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import { Switch } from '@/components/forms/controls';
import { FormField } from '@/components/forms/FormField';
import { palette } from '@/config/palette';

type Props = {
  checkIsReward: boolean;
  setCheckIsReward: (isReward: boolean) => void;
  /** In percent: a number, or the text being typed. */
  affiliateValue?: number | string;
  setAffiliateValue: (text: string) => void;
  titleFontWeight?: 'bold';
};

/** Fields for whether affiliates get a reward, and how much. The parent form owns and validates both values. */
export function AffiliateReward(props: Props) {
  const { checkIsReward, setCheckIsReward, affiliateValue = 0, setAffiliateValue, titleFontWeight } = props;
  return (
    <View style={styles.block}>
      <View style={styles.titleRow}>
        <Ionicons name="chatbox-ellipses-outline" size={24} color={palette.textBlack} />
        <Text style={[styles.title, { fontWeight: titleFontWeight ?? '400' }]}>Affiliate reward</Text>
        <Switch
          accessibilityLabel="Affiliate reward"
          value={checkIsReward}
          onValueChange={() => setCheckIsReward(!checkIsReward)}
        />
      </View>
      <Text style={styles.help}>
        Affiliate reward is the amount a person receives when a subscription is purchased from an affiliate link.
      </Text>
      {checkIsReward && (
        <>
          <FormField
            label="Reward %"
            placeholder="Reward %"
            keyboardType="numeric"
            maxLength={5}
            value={Number.isNaN(Number(affiliateValue)) ? '0' : String(affiliateValue)}
            onChangeText={(text) => setAffiliateValue(text.replace(',', '.'))}
          />
          <Text style={styles.help}>
            *Affiliate reward includes 2.5% product cut. For example. if you enable 10% affiliate reward then 7.5% will
            go to the affiliate and 2.5% will be product cut.
          </Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { flex: 1, fontSize: 16, color: palette.textBlack },
  help: { fontSize: 13, lineHeight: 18, color: palette.grayLight },
});
