import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { CircularProgress } from '@/components/forms/CircularProgress';
import { CityField } from '@/components/forms/CityField';
import { FormField } from '@/components/forms/FormField';
import { PictureField } from '@/components/pictures/PictureField';
import { usePictureUpload } from '@/components/pictures/usePictureUpload';
import { HView } from '@/components/View';
import { palette } from '@/config/palette';
import { AffiliateReward } from '@/features/selling/AffiliateReward';
import { FeedSelector } from '@/features/selling/FeedSelector';

import { Sample } from './parts';

const feeds = ['Markets', 'Learning', 'A feed whose name is longer than its cell'];

export function FormSamples() {
  const [selected, setSelected] = useState<boolean[]>([true, false, false]);
  const [isReward, setIsReward] = useState(true);
  const [reward, setReward] = useState('10');
  const toggle = (pressed: number) => setSelected(selected.map((is, index) => (index === pressed ? !is : is)));
  const all = selected.every(Boolean);
  const [city, setCity] = useState('');
  const [picture, setPicture] = useState<string>();
  const { upload, isUploading, progress, cancel } = usePictureUpload({ cut: 'round' });
  return (
    <>
      <Sample name="Fields">
        <PictureField isRound uri={picture} isBusy={isUploading} onPress={() => upload(setPicture)} />
        {isUploading && <Button label={`Cancel the upload (${progress.percent}%)`} onPress={cancel} quiet />}
        <FormField label="First name" icon="person-outline" />
        <FormField label="Website" placeholder="https://" showsLabel />
        <FormField label="A few lines about you" multiline />
        <CityField value={city} onChange={setCity} />
      </Sample>
      <Sample name="Feeds">
        <FeedSelector
          feedSpaces={feeds.map((name, index) => ({ name, selected: selected[index] }))}
          selectAllObj={{ id: 'selectall', name: 'Select all' }}
          selectAll={all}
          selectAllFeeds={() => setSelected(feeds.map(() => !all))}
          selectFeed={toggle}
        />
      </Sample>
      <Sample name="Packages">
        <FeedSelector
          noSelectAll
          headerText="Choose packages whose followers you'd like to send a broadcast push notification to"
          feedSpaces={feeds.slice(0, 2).map((name, index) => ({ name, selected: selected[index] }))}
          selectFeed={toggle}
        />
      </Sample>
      <Sample name="Progress">
        <HView style={styles.rings}>
          {[0, 42, 75, 100].map((percent) => (
            <CircularProgress key={percent} percent={percent} radius={36} textFontSize={16} ringColor="#0b6e6e" />
          ))}
        </HView>
        <HView style={styles.rings}>
          <CircularProgress percent={25} radius={36} clockwise={false} textFontSize={16} ringColor={palette.red} />
          <CircularProgress
            percent={60}
            radius={36}
            hideText
            bgRingWidth={11}
            progressRingWidth={11}
            ringBgColor="#EBEBEB"
            ringColor={palette.greenBase2}
          />
        </HView>
      </Sample>
      <Sample name="Affiliates">
        <AffiliateReward
          checkIsReward={isReward}
          setCheckIsReward={setIsReward}
          affiliateValue={reward}
          setAffiliateValue={setReward}
          titleFontWeight="bold"
        />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ rings: { gap: 12 } });
