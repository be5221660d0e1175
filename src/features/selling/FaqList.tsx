import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { Faq } from '@/api/records';
import { Touchable } from '@/components/buttons/Touchable';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

function FaqComponent({ que, ans }: Faq) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.item}>
      <Touchable label={que} aria-expanded={isOpen} highlight onPress={() => setIsOpen(!isOpen)} style={styles.row}>
        <Text numberOfLines={10} style={styles.question}>
          {que}
        </Text>
        <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={palette.hint} />
      </Touchable>
      {isOpen && (
        <Text numberOfLines={10} style={styles.answer}>
          {ans}
        </Text>
      )}
    </View>
  );
}

export const completeFaqs = (faqs: Partial<Faq>[] = []) => faqs.filter((faq): faq is Faq => !!(faq?.que && faq.ans));

/** An accordion of questions and answers. */
export const FaqList = ({ faqs, isNumbered = false }: { faqs: Faq[]; isNumbered?: boolean }) => (
  <View style={styles.list}>
    {faqs.map(({ que, ans }, index) => (
      <FaqComponent key={`${index} ${que}`} que={`Q.${isNumbered ? index + 1 : ''} ${que}`} ans={`A. ${ans}`} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 8 },
  item: { overflow: 'hidden', borderWidth: 1, borderRadius: 12, borderColor: palette.seperator },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  question: { ...textStyles.label, flex: 1, fontSize: 15 },
  answer: { ...textStyles.note, paddingHorizontal: 12, paddingBottom: 12 },
});
