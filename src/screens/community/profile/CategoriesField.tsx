import { AddBox } from '@/components/buttons/AddBox';
import { Button } from '@/components/buttons/Button';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { FormGroup } from '@/components/forms/FormGroup';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { AddCategories } from '@/features/people/AddCategories';

import { useCategories } from '../useCategories';

type Props = { value: string[]; onChange: (selected: string[]) => void };

export function CategoriesField({ value: selected, onChange }: Props) {
  const { visible, open, close } = useSheet();
  const { data: topics = [] } = useCategories();
  const own = selected.filter((category) => !topics.some(({ value }) => value === category));

  return (
    <FormGroup title="Categories" action={selected.length > 0 && <Button label="Add More" onPress={open} quiet />}>
      {selected.length ? (
        <ChipRow>
          {[...new Set(selected)].map((category) => (
            <Chip
              key={category}
              label={category}
              onRemove={() => onChange(selected.filter((other) => other !== category))}
            />
          ))}
        </ChipRow>
      ) : (
        <AddBox label="Add categories" onPress={open} />
      )}
      <Sheet label="Categories" visible={visible} onClose={close} full>
        <AddCategories
          btnTitle="Add Categories"
          categories={[...own.map((value) => ({ value })), ...topics]}
          selectCateg={selected}
          setSelectCateg={onChange}
          addToSelectCateg={close}
        />
      </Sheet>
    </FormGroup>
  );
}
