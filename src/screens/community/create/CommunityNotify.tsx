import { useNavigation } from '@react-navigation/native';

import { Button } from '@/components/buttons/Button';
import { GradientButton } from '@/components/buttons/GradientButton';
import { HeaderBar } from '@/components/headers/headerParts';
import { navigate } from '@/navigation/rootNavigation';

import { writeDraft } from './draft';
import { BackRow, Step } from './Step';

const next = () => navigate('CommunityStartReady');

function agree() {
  writeDraft({ toBeNotified: true });
  next();
}

export default function CommunityNotify() {
  const navigation = useNavigation();
  return (
    <Step
      top={
        <>
          <HeaderBar>{null}</HeaderBar>
          <BackRow onBack={() => navigation.goBack()}>
            <Button label="Skip" onPress={next} quiet />
          </BackRow>
        </>
      }
      title="Can we send you notifications so you can keep up to date with your new community?"
      footer={
        <>
          <GradientButton label="Yes" disabled={false} onPress={agree} />
          <Button label="Maybe Later" onPress={next} white />
        </>
      }
    />
  );
}
