import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { PickerField } from '@/components/forms/PickerField';
import { Sheet } from '@/components/overlays/Sheet';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { useSheet } from '@/components/overlays/useSheet';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { showSnackbar } from '@/state/snackbar';

import { type Product, productId, productName } from './products';
import { RequiredLabel } from './RequiredLabel';
import type { useProducts } from './useProducts';

type Props<Kind> = {
  kinds: { value: Kind; label: string }[];
  kind: Kind | undefined;
  product: Product | undefined;
  products: ReturnType<typeof useProducts>;
  hidesProduct?: boolean;
  onChange: (choice: { kind: Kind | undefined; product: Product | undefined }) => void;
};

const TYPE = 'Select product type';
const PRODUCT = 'Select product';

const Option = ({ label, isChosen, onPress }: { label: string; isChosen: boolean; onPress: () => void }) => (
  <Touchable highlight role="radio" label={label} aria-checked={isChosen} onPress={onPress} style={styles.option}>
    <Text numberOfLines={1} style={styles.name}>
      {label}
    </Text>
    {isChosen && <Ionicons name="checkmark-circle" size={22} color={palette.green} />}
  </Touchable>
);

/** Two fields with their sheets: a kind of offering, then one offering of that kind. */
export function ProductChoice<Kind extends string>({
  kinds,
  kind,
  product,
  products,
  hidesProduct,
  onChange,
}: Props<Kind>) {
  const kindSheet = useSheet();
  const productSheet = useSheet();

  function chooseKind(chosen: Kind) {
    kindSheet.close();
    if (chosen !== kind) onChange({ kind: chosen, product: undefined });
  }

  function chooseProduct(chosen: Product) {
    productSheet.close();
    if (productId(chosen) !== productId(product)) onChange({ kind, product: chosen });
  }

  return (
    <>
      <View style={styles.field}>
        <RequiredLabel text={TYPE} />
        <PickerField
          label={TYPE}
          placeholder={TYPE}
          text={kinds.find(({ value }) => value === kind)?.label}
          onPress={kindSheet.open}
        />
      </View>
      {!hidesProduct && (
        <View style={styles.field}>
          <RequiredLabel text={PRODUCT} />
          <PickerField
            label={PRODUCT}
            placeholder={PRODUCT}
            text={productName(product)}
            onPress={() => (kind ? productSheet.open() : showSnackbar('Please select product type first'))}
          />
        </View>
      )}

      <Sheet label={TYPE} visible={kindSheet.visible} onClose={kindSheet.close}>
        <SheetTitle title={TYPE} onClose={kindSheet.close} />
        {kinds.map(({ value, label }) => (
          <Option key={value} label={label} isChosen={value === kind} onPress={() => chooseKind(value)} />
        ))}
      </Sheet>
      <Sheet label={PRODUCT} visible={productSheet.visible} onClose={productSheet.close} height={90}>
        <SheetTitle title={PRODUCT} onClose={productSheet.close} />
        <QueryView
          query={products}
          isEmpty={(list) => !list.length}
          empty={{ icon: 'cube-outline', subText: 'No offerings of this product type.' }}
        >
          {(list) =>
            list.map((item) => (
              <Option
                key={productId(item)}
                label={productName(item)}
                isChosen={productId(item) === productId(product)}
                onPress={() => chooseProduct(item)}
              />
            ))
          }
        </QueryView>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  option: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: palette.itemSep,
  },
  name: { ...textStyles.body, flex: 1 },
});
