import { type ReactNode, useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Drawer } from 'react-native-drawer-layout';

import { palette } from '@/config/palette';

type Props = { isOpen: boolean; onClose: () => void; children: ReactNode };

/** Covers its parent while it is open. */
export default function DrawerPanel({ isOpen, onClose, children }: Props) {
  const [isAway, setIsAway] = useState(true);
  // Renders closed first, to slide in.
  const open = useDeferredValue(isOpen, false);
  return (
    <View collapsable={false} pointerEvents={isOpen ? 'auto' : 'none'} style={StyleSheet.absoluteFill}>
      <Drawer
        open={open}
        onOpen={() => {}}
        onClose={onClose}
        drawerType="front"
        drawerPosition="left"
        swipeEnabled={false}
        drawerStyle={{ width: '75%', backgroundColor: palette.pureWhite }}
        overlayStyle={{ backgroundColor: '#00000070' }}
        onTransitionStart={() => setIsAway(false)}
        onTransitionEnd={setIsAway}
        // Keeps off-screen rows out of the keyboard focus order.
        renderDrawerContent={() => (
          <View collapsable={false} style={[styles.fill, isAway && !isOpen && styles.away]}>
            {children}
          </View>
        )}
      >
        {null}
      </Drawer>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, away: { display: 'none' } });
