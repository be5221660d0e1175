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

/** The left drawer, opened from a header. A community's custom menu takes precedence over the feed spaces. */
export function SideDrawer({ children }: { children: ReactNode }) {
  const Content = useContent();
  const isAskedFor = !!useAppSelector(({ optimizeSlice }) => optimizeSlice.isDrawerVisible);
  const isOpen = isAskedFor && !!Content;
  const isFocused = useIsFocused();
  const [isAway, setIsAway] = useState(true);
  // The drawer stays open under a screen opened from it.
  useBackKey(isOpen && isFocused, close);

  // Without a drawer, clear the open flag, or it would open by itself later.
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
      // Keeps off-screen rows out of the keyboard focus order.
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
