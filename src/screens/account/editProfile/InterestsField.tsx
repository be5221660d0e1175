import { AddButton } from '@/components/buttons/AddButton';
import { Button } from '@/components/buttons/Button';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { FormGroup } from '@/components/forms/FormGroup';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { AddCategories } from '@/features/people/AddCategories';

import { useTopics } from './useTopics';

type Props = { value: string[]; onChange: (interests: string[]) => void };

export function InterestsField({ value: interests, onChange }: Props) {
  const { visible, open, close } = useSheet();
  const { data: topics = [] } = useTopics();
  const own = interests.filter((interest) => !topics.some(({ value }) => value === interest));

  return (
    <FormGroup title="My Interests" action={interests.length > 0 && <Button label="Add More" onPress={open} quiet />}>
      {interests.length > 0 ? (
        <ChipRow>
          {interests.map((interest) => (
            <Chip
              key={interest}
              label={interest}
              numberOfLines={3}
              onRemove={() => onChange(interests.filter((other) => other !== interest))}
            />
          ))}
        </ChipRow>
      ) : (
        <AddButton label="Add Interests" onPress={open} />
      )}
      <Sheet label="Interests" visible={visible} onClose={close} height={90}>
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
