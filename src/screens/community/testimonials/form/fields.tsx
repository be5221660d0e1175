import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { FormField } from '@/components/forms/FormField';
import { RadioButton } from '@/components/forms/RadioButton';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { withCount } from '@/lib/format/words';

import type { Format } from './draft';

const required = (
  <Text aria-hidden style={{ color: palette.danger }}>
    *
  </Text>
);

export const Section = ({ title, aside, children }: { title: string; aside?: ReactNode; children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <Text role="heading" style={textStyles.label}>
        <Text style={textStyles.label}>{title}</Text>
        {required}
      </Text>
      {aside}
    </View>
    {children}
  </View>
);

const formatRows: Format[][] = [
  ['Text', 'Image', 'Video'],
  ['Text + Image', 'Text + Video'],
];

export const FormatChoice = ({ value, onChange }: { value: Format; onChange: (format: Format) => void }) => (
  <View role="radiogroup" aria-label="Format">
    {formatRows.map((row) => (
      <View key={row[0]} style={styles.formats}>
        {row.map((format) => (
          <RadioButton key={format} label={format} checked={format === value} onPress={() => onChange(format)} />
        ))}
      </View>
    ))}
  </View>
);

type FieldProps = Pick<ComponentProps<typeof FormField>, 'innerRef'> & {
  title: string;
  placeholder: string;
  value: string;
  /** The length that the counter shows, if not that of `value`. */
  count?: number;
  most: number;
  multiline?: boolean;
  error?: boolean;
  onChange: (value: string) => void;
  children?: ReactNode;
};

/** A field with a character counter. A change that would pass the limit is dropped whole. */
export function CountedField({ title, value, count = value.length, most, onChange, children, ...field }: FieldProps) {
  const counter = (
    <Text style={[textStyles.caption, count >= most && styles.full]}>{`Character limit ${count} / ${most}`}</Text>
  );
  return (
    <Section title={title} aside={counter}>
      <FormField
        label={title}
        value={value}
        caretHidden={value.length >= most}
        onChangeText={(typed) => typed.length <= most && onChange(typed)}
        {...field}
      />
      {children}
    </Section>
  );
}

function BriefCheckMark() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), 3500);
    return () => clearTimeout(timer);
  }, []);
  return isShown && <Ionicons aria-hidden name="checkmark-circle" size={18} color={palette.offerGreen} />;
}

/** How far the text is from its minimum length; past it, a check mark after each change. */
export const Requirement = ({ text, least }: { text: string; least: number }) => (
  <View style={styles.requirement}>
    {text.length < least ? (
      <Text style={textStyles.caption}>
        {`${text.length}/${least} character required`}
        {required}
      </Text>
    ) : (
      <BriefCheckMark key={`${least}/${text}`} />
    )}
  </View>
);

export const TestimonialRating = ({ value, onChange }: { value: number; onChange: (rating: number) => void }) => (
  <View role="radiogroup" aria-label="Rating" style={styles.stars}>
    {[1, 2, 3, 4, 5].map((star) => (
      <Touchable
        key={star}
        role="radio"
        label={withCount(star, 'star')}
        aria-checked={star === value}
        onPress={() => onChange(star)}
        style={styles.star}
      >
        <Ionicons name={star <= value ? 'star' : 'star-outline'} size={28} color={palette.gold} />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 8 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  formats: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  full: { color: palette.danger },
  requirement: { minHeight: 20, alignItems: 'flex-end' },
  stars: { flexDirection: 'row', marginLeft: -8 },
  star: { alignItems: 'center', justifyContent: 'center' },
});
