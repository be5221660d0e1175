import { StyleSheet } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { RoundImage } from '@/components/avatars/RoundImage';
import { RoundView } from '@/components/avatars/RoundView';
import { Loader } from '@/components/query/Loader';
import { HView } from '@/components/View';
import { palette } from '@/config/palette';

import { media, Sample } from './parts';

export const AvatarSamples = () => (
  <>
    <Sample name="Pictures, the last one missing">
      <HView style={styles.row}>
        <RoundImage uri={media('picture.jpg')} />
        <RoundImage uri={media('picture.jpg')} dia={40} />
        <RoundImage uri={media('picture.jpg')} dia={60} showBorder />
        <RoundImage uri={media('late/picture.jpg')} dia={60} showBorder />
      </HView>
    </Sample>
    <Sample name="Initials">
      <HView style={styles.row}>
        <RoundView char="m" />
        <RoundView char="7" size={40} fontSize={18} />
        <RoundView char="k" size={60} fontSize={26} showBorder />
        <RoundView char="é" size={40} fontSize={18} color={palette.black} borderColor={palette.gray} />
      </HView>
    </Sample>
    <Sample name="Every initial">
      <HView style={[styles.row, styles.letters]}>
        {[...'abcdefghijklmnopqrstuvwxyz'].map((letter) => (
          <RoundView key={letter} char={letter} size={36} fontSize={16} />
        ))}
      </HView>
    </Sample>
    <Sample name="Picture or initial, whichever there is">
      <HView style={styles.row}>
        <Avatar uri={media('picture.jpg')} name="Kabir" size={48} showBorder />
        <Avatar uri={media('late/picture.jpg')} name="Kabir" size={48} showBorder />
        <Avatar name="Meera" size={48} />
        <Avatar size={48} />
      </HView>
    </Sample>
    <Sample name="Loading">
      <Loader />
      <Loader size="small" height={24} color={palette.gray} />
    </Sample>
  </>
);

const styles = StyleSheet.create({ row: { gap: 12 }, letters: { flexWrap: 'wrap' } });
