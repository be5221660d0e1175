import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { TextInput } from '@/components/forms/TextInput';
import { CustomSlider } from '@/components/lists/CustomSlider';
import { NoContent } from '@/components/query/NoContent';
import { NumberFormatComp } from '@/components/text/NumberFormatComp';
import { Text } from '@/components/text/Text';
import { HView } from '@/components/View';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { formatCount } from '@/lib/format/numbers';
import { setAppDump } from '@/state/slices/appDump';
import { store } from '@/state/store';

import { Sample } from './parts';

const reword = (texts: Record<string, string>) => store.dispatch(setAppDump({ community_app_dump: { texts } }));

export function TextSamples() {
  const [text, setText] = useState('');
  return (
    <>
      <Sample name="textStyles">
        {Object.entries(textStyles).map(([name, style]) => (
          <Text key={name} style={style}>{`${name}, ${style.fontSize} points`}</Text>
        ))}
      </Sample>
      <Sample name="The community's own wording">
        <HView style={styles.words}>
          <Text>Leave</Text>
          <Text>{'Leave '}</Text>
          <Text>Cancel</Text>
        </HView>
        <TextInput mode="outlined" placeholder="Email" value={text} onChangeText={setText} />
        <Button label="Reword" onPress={() => reword({ Leave: 'Exit', Cancel: '', Email: 'Your address' })} quiet />
        <Button label="Empty the wording" onPress={() => store.dispatch(setAppDump({}))} quiet />
      </Sample>
      <Sample name="Numbers">
        <Text number currency>
          1234.5
        </Text>
        <Text number>1234567.891</Text>
        <Text>
          <NumberFormatComp number={1234567} />
          members, {formatCount(12345)} of them active
        </Text>
      </Sample>
      <Sample name="Nothing there yet">
        <NoContent mainText="No testimonials" subText="You have not added any testimonials yet." />
      </Sample>
      <Sample name="Buttons: ready, busy, disabled">
        <Button label="Save" onPress={() => {}} />
        <Button label="Save" onPress={() => {}} busy />
        <Button label="Save" onPress={() => {}} disabled />
      </Sample>
      <Sample name="Touchable: fading, highlighted">
        {[false, true].map((highlight) => (
          <Touchable key={String(highlight)} label="Weekly market review" highlight={highlight} onPress={() => {}}>
            <Text style={textStyles.label}>Weekly market review</Text>
            <Text style={textStyles.note}>Fridays at 6 PM</Text>
          </Touchable>
        ))}
      </Sample>
      <Sample name="The second of four pages">
        <CustomSlider length={4} selectedIndex={1} selectedColor={palette.black} unselectedColor={palette.silver} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ words: { gap: 16 } });
