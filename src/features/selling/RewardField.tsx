import { useQuery } from '@tanstack/react-query';
import { Keyboard } from 'react-native';

import type { RewardInput } from '@/api/records';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { readDecimal } from '@/lib/format/typedNumbers';
import { tokenStorage } from '@/platform/tokenStorage';
import { showSnackbar } from '@/state/snackbar';

import { AffiliateReward } from './AffiliateReward';
import { type CutKey, rewardCap } from './reward';

type Props = { cutKey: CutKey; reward: RewardInput; titleFontWeight?: 'bold'; onChange: (reward: RewardInput) => void };

/** The affiliate reward of a form. Refuses input above the cap; run `checkAffiliateReward` on submit. */
export function RewardField({ cutKey, reward, titleFontWeight, onChange }: Props) {
  const { data: cap = Infinity } = useQuery({
    queryKey: ['rewardCap', cutKey],
    queryFn: async () => rewardCap((await tokenStorage.fetchToken('userPlatformCuts')) || '', cutKey),
    ...oncePerVisit,
  });

  function handleAffiliateFee(affiliationCut: string) {
    if (readDecimal(affiliationCut) > cap) {
      Keyboard.dismiss();
      showSnackbar(`Applied affiliate fee must be less than ${cap}%`);
    } else {
      onChange({ ...reward, affiliationCut });
    }
  }

  return (
    <AffiliateReward
      checkIsReward={!!reward.isActive}
      setCheckIsReward={(isActive) => onChange({ ...reward, isActive })}
      affiliateValue={reward.affiliationCut}
      setAffiliateValue={handleAffiliateFee}
      titleFontWeight={titleFontWeight}
    />
  );
}
