import AntDesign from '@expo/vector-icons/AntDesign';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Text } from '@/components/text/Text';

import { Sample } from './parts';

const longTitle = 'Sixty letters are more than any title needs, but it happens.';

export function HeaderSamples() {
  const [pressed, setPressed] = useState('nothing yet');
  const press = (name: string) => () => setPressed(name);
  return (
    <View style={styles.headers}>
      <Text style={styles.pressed}>{`Pressed: ${pressed}`}</Text>
      <Sample name="Long title, three actions">
        <ScreenHeader
          title={longTitle}
          customGoBack={press('Back')}
          filter
          openTagsSheet={press('Filter')}
          addItem
          goAddItem={press('Add')}
          showMenuButton
          menuOptions={[
            { name: 'create-outline', title: 'Edit', submit: press('Edit') },
            { iconFamily: AntDesign, name: 'delete', title: 'Delete', submit: press('Delete') },
          ]}
        />
      </Sample>
      <Sample name="A form">
        <ScreenHeader title="Edit Group" customGoBack={press('Back')} showCheckButton onSubmit={press('Save')} />
      </Sample>
      <Sample name="A form being saved">
        <ScreenHeader title="Edit Group" customGoBack={press('Back')} showLoader />
      </Sample>
      <Sample name="Text buttons">
        <ScreenHeader
          title="Post"
          hideBack
          showCustomButton
          customButtonText="Publish"
          onClickCustomButton={press('Publish')}
        />
        <ScreenHeader title="Post" hideBack showCustomButton customButtonText="Publish" disabledCustomButton />
      </Sample>
      <Sample name="Icons of the screen">
        <ScreenHeader
          title="Profile"
          customGoBack={press('Back')}
          showCustomIcon
          customIconName="create-outline"
          customIconLabel="Edit profile"
          onSubmit={press('Edit profile')}
          extraCustomIcons={[
            { show: true, name: 'share-social-outline', label: 'Share', submit: press('Share') },
            { show: false, name: 'trash-outline', label: 'Delete', submit: press('Delete') },
          ]}
          showQuestionIcon
          onPressShowQuestion={press('Help')}
        />
      </Sample>
    </View>
  );
}

const styles = StyleSheet.create({ headers: { marginHorizontal: -16, gap: 16 }, pressed: { marginLeft: 16 } });
