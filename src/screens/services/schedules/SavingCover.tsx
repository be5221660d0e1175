import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { Loader } from '@/components/query/Loader';

import { look } from '../parts';

/** Covers a form with a spinner while it saves. */
export const SavingCover = ({ isSaving, children }: { isSaving: boolean; children: ReactNode }) => (
  <View style={look.fill}>
    <DisabledWhile when={isSaving}>{children}</DisabledWhile>
    {isSaving && (
      <View pointerEvents="none" style={styles.cover}>
        <Loader />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
