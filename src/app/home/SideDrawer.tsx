import { useIsFocused } from '@react-navigation/native';
import { lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Drawer } from 'react-native-drawer-layout';

import { useBackKey } from '@/components/useBackKey';
import { palette } from '@/config/palette';
import { setIsDrawerVisible } from '@/state/slices/optimizeSlice';
import { store, useAppSelector } from '@/state/store';

import { findTab } from './tabs';

const CustomDrawer = lazy(() => import('./drawer/CustomDrawer'));
const CustomDrawerMenu = lazy(() => import('./drawer/CustomDrawerMenu'));

const close = () => void store.dispatch(setIsDrawerVisible(false));

function useContent() {
  const { sidePanel, has_spaces, bottom_tabs } = useAppSelector(({ communityMetadata }) => communityMetadata);
  const showsSpaces = useAppSelector(({ spaces }) => spaces.showSpacesToUser);
  if (!findTab(bottom_tabs, 'feed')) return undefined;
  if (sidePanel?.length) return CustomDrawerMenu;
  return showsSpaces && has_spaces ? CustomDrawer : undefined;
}

/** Slides in from the left when a header asks for it; the community's own menu goes before the feed spaces. */
export function SideDrawer({ children }: { children: ReactNode }) {
  const Content = useContent();
  const isAskedFor = !!useAppSelector(({ optimizeSlice }) => optimizeSlice.isDrawerVisible);
  const isOpen = isAskedFor && !!Content;
  const isFocused = useIsFocused();
  const [isAway, setIsAway] = useState(true);
  // It stays open beneath a screen that it has led to.
  useBackKey(isOpen && isFocused, close);

  // Where there is no drawer the wish is forgotten, or it would open later by itself.
  useEffect(() => {
    if (isAskedFor && !Content) close();
  }, [isAskedFor, Content]);

  return (
    <Drawer
      open={isOpen}
      onOpen={() => {}}
      onClose={close}
      drawerType="front"
      drawerPosition="left"
      swipeEnabled={false}
      drawerStyle={{ width: '75%', backgroundColor: palette.pureWhite }}
      overlayStyle={{ backgroundColor: '#00000070' }}
      onTransitionStart={() => setIsAway(false)}
      onTransitionEnd={setIsAway}
      // Nobody tabs through rows that lie off the screen.
      renderDrawerContent={() => (
        <View style={[styles.content, isAway && !isOpen && styles.away]}>
          <Suspense>{Content && <Content onSelectCloseDrawer={close} />}</Suspense>
        </View>
      )}
    >
      {children}
    </Drawer>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 }, away: { display: 'none' } });
