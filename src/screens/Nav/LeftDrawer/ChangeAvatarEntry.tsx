/*
 * Lets the user pick a square image and hands it to the upload. While the upload runs, the state
 * of the drawer disables the entry and swaps the picture for an animation of the same size, so the
 * row doesn't jump.
 */
import loadingAnimation from '@assets/animations/loading.json';
import { StyleSheet } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import type { OwnUser } from '@/data/records';
import { pickSquareImage } from '@/platform/imagePicker';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { updateUserAvatar } from './avatar';
import { MenuEntry } from './MenuEntry';

const AVATAR_SIZE = 300;

export function ChangeAvatarEntry({ user }: { user: OwnUser }) {
  const dispatch = useAppDispatch();
  const isUploading = useAppSelector(({ screens }) => screens.nav.LeftDrawer.uploading);

  async function change() {
    try {
      const image = await pickSquareImage(AVATAR_SIZE);
      // Without an image, the user has cancelled, which needs no message. The dispatch isn't
      // awaited, so the catch below covers the picking and not the outcome of the upload.
      if (image) dispatch(updateUserAvatar(user, image));
    } catch (error) {
      dispatch(
        addNotification({
          type: 'error',
          title: 'Error selecting image',
          subtitle: `${error} \n(tap to update Photo settings)`,
          link: 'app-settings:',
          sticky: true,
        }),
      );
    }
  }

  return (
    <MenuEntry
      textKey="settings_changeAvatar"
      text="Change Avatar"
      disabled={isUploading}
      onPress={() => void change()}
    >
      {isUploading ? (
        <VectorAnimation source={loadingAnimation} loop style={styles.loading} />
      ) : (
        <Avatar path={user.avatar} size={60} />
      )}
    </MenuEntry>
  );
}

const styles = StyleSheet.create({ loading: { width: 60, height: 60 } });
