import { useIsFocused } from '@react-navigation/native';
import { lazy, Suspense, useState } from 'react';
import { StyleSheet } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { useAppSelector } from '@/state/store';

import { tiles } from './tiles';

const TileSheet = lazy(() => import('./TileSheet'));

/** The feed's "+" button and its sheet of what the member may create. */
export function PlusBtmSheet() {
  const rights = useAppSelector(({ community }) => community.follower_roles);
  const isFocused = useIsFocused();
  const [isOpen, setIsOpen] = useState(false);
  const [wasOpened, setWasOpened] = useState(false);
  const allowed = tiles.filter(({ right }) => rights?.[right]);
  if (isOpen && (!isFocused || !allowed.length)) setIsOpen(false);

  if (!allowed.length) return null;
  return (
    <>
      <IconButton
        icon="add"
        label="Create"
        size={30}
        color={palette.pureWhite}
        onPress={() => {
          setIsOpen(true);
          setWasOpened(true);
        }}
        style={styles.button}
      />
      {wasOpened && (
        <Suspense>
          <TileSheet visible={isOpen} tiles={allowed} onClose={() => setIsOpen(false)} />
        </Suspense>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 13,
    bottom: 19,
    width: 52,
    height: 52,
    borderRadius: 26,
    backgroundColor: themeColors.primary_color,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.25)',
  },
});
