/*
 * Shows the prize of a free spin on the shared gift page, with its name in upper case. A prize
 * without images is allowed: the image source then gets an undefined address.
 */
import { StyleSheet } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { ShownScreenProps } from '@/navigation/types';
import { DropPage } from './DropPage';

export default function FreeSpin({
  prize: { name, images = [] },
}: ShownScreenProps<'nuvra.funds.screens.FreeSpin'>) {
  return (
    <DropPage name={name.toUpperCase()}>
      <PlatformImage source={imageSource(images[0]?.url)} contentFit="contain" style={styles.image} />
    </DropPage>
  );
}

const styles = StyleSheet.create({ image: { height: '100%', aspectRatio: 0.59 } });
