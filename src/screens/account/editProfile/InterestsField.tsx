import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { AddButton } from '@/components/buttons/AddButton';
import { AddCategories } from '@/features/people/AddCategories';
import { FormGroup } from '@/components/forms/FormGroup';
import { IconButton } from '@/components/buttons/IconButton';
import { Sheet } from '@/components/overlays/Sheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';

import { useTopics } from './useTopics';

type Props = { interests: string[]; onChange: (interests: string[]) => void };

export function InterestsField({ interests, onChange }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const { data: topics = [] } = useTopics();
  const own = interests.filter((interest) => !topics.some(({ value }) => value === interest));
  const open = () => setIsOpen(true);
  const close = () => setIsOpen(false);

  return (
    <FormGroup title="My Interests" action={interests.length > 0 && <Button label="Add More" onPress={open} quiet />}>
      {interests.length > 0 ? (
        <View style={styles.chips}>
          {interests.map((interest) => (
            <View key={interest} style={styles.chip}>
              <Text style={styles.text}>{interest}</Text>
              <IconButton
                icon="close-circle"
                label={`Remove ${interest}`}
                size={20}
                color={palette.grayLight}
                onPress={() => onChange(interests.filter((other) => other !== interest))}
                style={styles.remove}
              />
            </View>
          ))}
        </View>
      ) : (
        <AddButton label="Add Interests" onPress={open} />
      )}
      <Sheet visible={isOpen} onClose={close} height={90}>
        <AddCategories
          title="Interests"
          categories={[...own.map((value) => ({ value })), ...topics]}
          selectCateg={interests}
          setSelectCateg={onChange}
          addToSelectCateg={close}
        />
      </Sheet>
    </FormGroup>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  chip: {
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: 4,
    paddingLeft: 16,
    borderRadius: 18,
    backgroundColor: palette.grayVar3,
  },
  text: { flexShrink: 1, paddingVertical: 8, fontSize: 14, lineHeight: 20, color: palette.textBlack },
  remove: { marginVertical: -4 },
});
