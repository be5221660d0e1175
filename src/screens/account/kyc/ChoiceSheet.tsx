import { useState } from 'react';
import { Keyboard, StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import type { KycField } from '@/api/community/kyc';
import { IconButton } from '@/components/buttons/IconButton';
import { SearchField } from '@/components/forms/SearchField';
import { Sheet } from '@/components/overlays/Sheet';
import { SheetRow, Tick } from '@/components/overlays/sheetParts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { searchable } from '@/lib/format/searchable';

import { INK, QuestionIcon } from './parts';
import { choicesOf } from './questions';

type Props = {
  question: KycField;
  chosen: string | undefined;
  visible: boolean;
  onPick: (choice: string) => void;
  onClose: () => void;
};

const LIST_HEIGHT = 300;
const BAR_HEIGHT = 60;

export function ChoiceSheet({ question, chosen, visible, onPick, onClose }: Props) {
  const [search, setSearch] = useState('');
  const window = useWindowDimensions();
  const hasSearch = question.type === 'searchable-dropdown';
  const found = choicesOf(question).filter((choice) => searchable(choice).includes(searchable(search)));
  const height = LIST_HEIGHT + BAR_HEIGHT * (hasSearch ? 2 : 1);

  function close() {
    Keyboard.dismiss();
    setSearch('');
    onClose();
  }

  const header = (
    <>
      <View style={styles.title}>
        <QuestionIcon question={question} color={INK} />
        <Text role="heading" numberOfLines={2} style={styles.label}>
          {question.label}
        </Text>
        <IconButton icon="close" label="Close" color={palette.grayLight} onPress={close} />
      </View>
      {hasSearch && <SearchField value={search} onChangeText={setSearch} style={styles.search} />}
    </>
  );
  return (
    <Sheet
      label={question.label}
      visible={visible}
      onClose={close}
      height={Math.min(90, Math.round((100 * height) / window.height))}
      frame={{ header, footer: null }}
    >
      {found.map((choice, index) => (
        <SheetRow
          key={index}
          role="radio"
          label={choice}
          checked={choice === chosen}
          mark={choice === chosen && <Tick />}
          minHeight={48}
          onPress={() => {
            onPick(choice);
            close();
          }}
        />
      ))}
      {!found.length && <Text style={styles.none}>Nothing found</Text>}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  title: {
    minHeight: BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 16,
    paddingRight: 4,
    borderBottomWidth: 1,
    borderColor: palette.seperator,
  },
  label: { ...textStyles.heading, flex: 1 },
  search: { marginHorizontal: 16, marginTop: 8, marginBottom: 4 },
  none: { ...textStyles.note, padding: 24, textAlign: 'center' },
});
