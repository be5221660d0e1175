import { StyleSheet, View } from 'react-native';

type Props = { length: number; selectedIndex: number; selectedColor: string; unselectedColor: string };

/** Pagination dots. */
export const CustomSlider = ({ length, selectedIndex, selectedColor, unselectedColor }: Props) => (
  <View style={styles.row} accessible accessibilityLabel={`Page ${selectedIndex + 1} of ${length}`}>
    {Array.from({ length }, (_, index) => (
      <View
        key={index}
        style={[styles.dot, { backgroundColor: index === selectedIndex ? selectedColor : unselectedColor }]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
