import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { PaperProvider } from 'react-native-paper';

import { Beneath } from './layers';
import { CropHost } from './pictures/CropHost';
import { settings, theme } from './theme';
import { ToastHost } from './toast';

/** Where dialogs, sheets and top messages show, over whatever stands inside. */
export const Hosts = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView style={styles.fill}>
    <PaperProvider theme={theme} settings={settings}>
      <BottomSheetModalProvider>
        <Beneath>{children}</Beneath>
      </BottomSheetModalProvider>
      <CropHost />
    </PaperProvider>
    <ToastHost />
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
