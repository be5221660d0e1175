import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { FormGroup } from '@/components/forms/FormGroup';
import type { FormPart } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { LinkFields } from '../links/LinkFields';
import type { Form } from './form';

const fields = [
  { key: 'user_instagram', network: 'instagram', label: 'Instagram user ID' },
  { key: 'user_twitter', network: 'twitter', label: 'Twitter user ID' },
  { key: 'user_facebook', network: 'facebook', label: 'Facebook Link' },
  { key: 'user_linkedIn', network: 'linkedIn', label: 'LinkedIn Link' },
  { key: 'user_youtube', network: 'youtube', label: 'Youtube Link' },
] as const;

export function SocialMedia({ form: { values, change, at } }: { form: FormPart<Form> }) {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <FormGroup>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Social Media"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <Text style={textStyles.label}>Social Media</Text>
        <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={palette.grayLight} />
      </Pressable>
      {isOpen && (
        <LinkFields
          fields={fields}
          values={values}
          onChange={(key, text) => change({ [key]: text })}
          websites={values.user_website}
          onChangeWebsites={(user_website) => change({ user_website })}
          at={(name) => at(typeof name === 'number' ? `user_website.${name}` : name)}
        />
      )}
    </FormGroup>
  );
}

const styles = StyleSheet.create({
  head: {
    minHeight: 44,
    marginVertical: -8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  pressed: { opacity: 0.6 },
});
