import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { openUserProfile } from '@/routes/profile';
import { Avatar } from '../shell/Avatar';
import type { ChatUser } from './messages';

export const AVATAR_SIZE = 40;

export const ChatAvatar = ({ user: { _id, name, avatar } }: { user: ChatUser }) => (
  <DebouncedButton accessibilityLabel={name} onPress={() => openUserProfile(_id)}>
    <Avatar path={avatar} size={AVATAR_SIZE} />
  </DebouncedButton>
);
