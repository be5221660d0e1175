import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { GradientButton } from '@/components/buttons/GradientButton';
import { IconButton } from '@/components/buttons/IconButton';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { useUnsaved } from '@/components/forms/guard';
import { Sheet } from '@/components/overlays/Sheet';
import { useFocusWhenOpen } from '@/components/overlays/useFocusWhenOpen';
import { useSheet } from '@/components/overlays/useSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { lookOf } from '@/features/people/networks';

import { addLinks, type LinkRow, removeLink, setLink, shortLink } from './links';

type LineProps = ComponentProps<typeof FormField> & { type?: string; onRemove: () => void };

const LinkLine = ({ type, onRemove, ...field }: LineProps) => (
  <View style={styles.line}>
    {type !== undefined && (
      <View aria-hidden style={styles.icon}>
        <Ionicons name={lookOf(type).icon} size={24} color={lookOf(type).color} />
      </View>
    )}
    <FormField
      dense
      placeholder="Paste link here"
      keyboardType="url"
      autoCapitalize="none"
      autoCorrect={false}
      style={styles.field}
      {...field}
    />
    {!!field.value && (
      <IconButton
        icon="close-circle"
        label={`Remove ${field.label}`}
        size={20}
        color={palette.hint}
        onPress={onRemove}
        style={styles.remove}
      />
    )}
  </View>
);

function NewLinks({ onAdd }: { onAdd: (urls: string[]) => void }) {
  const [text, setText] = useState('');
  const [pending, setPending] = useState<string[]>([]);
  const field = useFocusWhenOpen();
  const urls = text ? [...pending, text] : pending;
  useUnsaved(urls.length > 0 && 'edited');

  function startOver(kept: string[]) {
    setPending(kept);
    setText('');
  }

  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={textStyles.heading}>
          Add social links
        </Text>
        <Button label="+ Add more" disabled={!text} onPress={() => startOver([text, ...pending])} quiet />
      </View>
      <LinkLine
        innerRef={field}
        icon="link"
        label="new link"
        value={text}
        onChangeText={setText}
        onRemove={() => setText('')}
      />
      {pending.map((url, index) => (
        <LinkLine
          key={pending.length - index}
          type="web"
          label={url}
          value={url}
          editable={false}
          onRemove={() => setPending(pending.filter((other) => other !== url))}
        />
      ))}
      <GradientButton
        label={urls.length ? `Add ${urls.length} Link` : 'Add Link'}
        disabled={!urls.length}
        onPress={() => {
          startOver([]);
          onAdd(urls);
        }}
      />
    </View>
  );
}

type Props = {
  value: LinkRow[];
  onChange: (rows: LinkRow[]) => void;
  /** Names the row at this index. */
  at: (index: number) => LineProps['innerRef'];
};

export function LinksField({ value: rows, onChange, at }: Props) {
  const { visible, open, close } = useSheet();
  const [focused, setFocused] = useState<number>();
  return (
    <FormGroup title="Community Social Link" action={<Button label="Add More" onPress={open} quiet />}>
      <View style={styles.lines}>
        {rows.map((row, index) => (
          <LinkLine
            key={row.id}
            innerRef={at(index)}
            type={row.link.type ?? 'web'}
            label={`${row.link.type} link`}
            value={focused === row.id ? row.link.url : shortLink(row)}
            onFocus={() => setFocused(row.id)}
            onBlur={() => setFocused((id) => (id === row.id ? undefined : id))}
            onChangeText={(url) => onChange(setLink(rows, row.id, url))}
            onRemove={() => onChange(removeLink(rows, row))}
          />
        ))}
      </View>
      <Sheet label="Add social links" visible={visible} onClose={close} height={80}>
        <NewLinks
          onAdd={(urls) => {
            onChange(addLinks(rows, urls));
            close();
          }}
        />
      </Sheet>
    </FormGroup>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  field: { flex: 1 },
  remove: { marginLeft: -8, marginRight: -12 },
  sheet: { gap: 12, paddingHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginRight: -16 },
});
