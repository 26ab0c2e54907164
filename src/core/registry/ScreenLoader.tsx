/*
 * Stands in for a screen while its code loads: it calls `load` on mounting and shows a loader, and
 * after a rejection it offers to retry or leave.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import type { ScreenLoaderProps } from '@/navigation/types';
import { colors } from '@/theme/colors';

export function ScreenLoader({ load, onLeave }: ScreenLoaderProps) {
  const [hasFailed, setHasFailed] = useState(false);
  const start = () => {
    setHasFailed(false);
    load().catch(() => setHasFailed(true));
  };
  const startOnce = useEffectEvent(start);
  // The effect event always calls the latest `start`, so the empty dependency list is enough.
  useEffect(() => startOnce(), []);

  return (
    <View style={styles.screen}>
      {hasFailed ? <LoadFailure onRetry={start} onLeave={onLeave} /> : <Loader />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.darkerPurple } });
