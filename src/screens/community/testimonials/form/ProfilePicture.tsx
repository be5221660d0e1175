import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { ActionSheet, type SheetAction } from '@/components/overlays/ActionSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { CornerButton } from './MediaArea';

const SIZE = 100;

type Props = { url: string; name: string; isUploading: boolean; onPick: () => void; onRemove: () => void };

export function ProfilePicture({ url, name, isUploading, onPick, onRemove }: Props) {
  const [isAsking, setIsAsking] = useState(false);
  const actions: SheetAction[] = [
    { label: 'Select from gallery', icon: 'image-outline', run: onPick },
    {
      label: 'Remove picture',
      icon: 'trash-outline',
      ask: {
        title: 'Remove Profile picture ?',
        text: 'Are you sure you want to remove profile picture ?',
        button: 'Remove',
      },
      run: onRemove,
    },
  ];

  function edit() {
    Keyboard.dismiss();
    if (url) setIsAsking(true);
    else onPick();
  }

  return (
    <>
      <View style={styles.circle}>
        {url || name.trim() ? <Avatar uri={url} name={name} size={SIZE} fontSize={50} /> : null}
        <CornerButton
          icon="pencil"
          label="Edit profile picture"
          busy={isUploading}
          onPress={edit}
          style={styles.edit}
        />
      </View>
      <Text style={textStyles.caption}>
        {
          "Note: If you do not upload a user image, a default image with the initial letter of the user's first name will be displayed."
        }
      </Text>
      {isAsking && <ActionSheet actions={actions} onEnd={() => setIsAsking(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  circle: { width: SIZE, height: SIZE, alignSelf: 'center', borderRadius: SIZE / 2, backgroundColor: palette.grayVar3 },
  edit: { right: -6, bottom: -6 },
});
