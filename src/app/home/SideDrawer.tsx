import { useIsFocused } from '@react-navigation/native';
import { lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/components/useBackKey';
import { drawerOf } from '@/state/community/drawer';
import { setIsDrawerVisible } from '@/state/slices/optimizeSlice';
import { store, useAppSelector } from '@/state/store';

const DrawerPanel = lazy(() => import('./drawer/DrawerPanel'));
const CustomDrawer = lazy(() => import('./drawer/CustomDrawer'));
const CustomDrawerMenu = lazy(() => import('./drawer/CustomDrawerMenu'));

const close = () => void store.dispatch(setIsDrawerVisible(false));

/** The left drawer, opened from a header. */
export function SideDrawer({ children }: { children: ReactNode }) {
  const content = useAppSelector(drawerOf);
  const isAskedFor = !!useAppSelector(({ optimizeSlice }) => optimizeSlice.isDrawerVisible);
  const isOpen = isAskedFor && !!content;
  const isFocused = useIsFocused();
  // The drawer and its gestures are loaded when it first opens.
  const [isMounted, setIsMounted] = useState(false);
  if (isOpen && !isMounted) setIsMounted(true);
  // The drawer stays open under a screen opened from it.
  useBackKey(isOpen && isFocused, close);

  // Without a drawer, clear the open flag, or it would open by itself later.
  useEffect(() => {
    if (isAskedFor && !content) close();
  }, [isAskedFor, content]);

  return (
    <>
      <View aria-hidden={isOpen} collapsable={false} style={styles.screen}>
        {children}
      </View>
      {isMounted && (
        <Suspense>
          <DrawerPanel isOpen={isOpen} onClose={close}>
            {content === 'menu' && <CustomDrawerMenu onSelectCloseDrawer={close} />}
            {content === 'spaces' && <CustomDrawer onSelectCloseDrawer={close} />}
          </DrawerPanel>
        </Suspense>
      )}
    </>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
