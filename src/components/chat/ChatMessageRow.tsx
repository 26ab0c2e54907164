import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { useTimeAgo } from '@/translations/useTimeAgo';
import { AVATAR_SIZE, ChatAvatar } from './ChatAvatar';
import { ChatBubble } from './ChatBubble';
import { type ChatUser, hasAuthor, isSameAuthor, isSameDay, type ShownMessage } from './messages';

/** A button next to the messages of other users, such as one for sending the author a trade. */
export interface ChatAction {
  icon: ImageRequireSource;
  label: string;
  onPress: (author: ChatUser) => void;
}

interface Props {
  message: ShownMessage;
  /** The older message above this one. */
  previous: ShownMessage | undefined;
  /** The newer message below this one. */
  next: ShownMessage | undefined;
  isOwn: boolean;
  action: ChatAction;
}

/** Enlarges the touch area of the button above the avatar to 44 points. It extends less towards the avatar. */
const ACTION_HIT_SLOP = { top: 8, bottom: 4, left: 6, right: 6 };

export function ChatMessageRow({ message, previous, next, isOwn, action }: Props) {
  const { user, createdAt } = message;
  const isLast = !isSameAuthor(message, next);
  const isNewDay = !isSameDay(message, previous);
  const time = useTimeAgo(createdAt);
  const showsAuthor = isLast && hasAuthor(message);
  const avatar = (
    <View style={styles.author}>
      {showsAuthor && !isOwn && (
        <DebouncedButton
          accessibilityLabel={`${action.label}, ${user.name}`}
          onPress={() => action.onPress(user)}
          hitSlop={ACTION_HIT_SLOP}
          style={styles.action}
        >
          <PlatformImage
            source={action.icon}
            tintColor={colors.inactive}
            contentFit="contain"
            style={styles.icon}
          />
        </DebouncedButton>
      )}
      {showsAuthor && <ChatAvatar user={user} />}
    </View>
  );
  return (
    <View style={{ paddingBottom: isLast ? 10 : 2 }}>
      {isNewDay && <Text style={styles.day}>{formatDate(createdAt, 'MMMM Do YYYY')}</Text>}
      <View style={styles.row}>
        {!isOwn && avatar}
        <View style={[styles.middle, isSameAuthor(message, previous) && styles.chained]}>
          <ChatBubble
            message={message}
            isOwn={isOwn}
            showsName={isNewDay || !isSameAuthor(message, previous)}
            chaining={isLast}
          />
          {isLast && <Text style={[styles.time, isOwn && styles.ownTime]}>{time}</Text>}
        </View>
        {isOwn && avatar}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  day: { ...texts.label, marginVertical: space.m, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  author: { width: AVATAR_SIZE, alignItems: 'center', gap: space.s, marginHorizontal: space.m },
  action: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  icon: { width: 18, height: 18 },
  middle: { flex: 1 },
  // The avatar and the button are taller than a short message. Align the message with their top, so that there is no
  // gap between it and the author's previous message.
  chained: { alignSelf: 'flex-start' },
  // Without `textAlign`, the time would be aligned to the right in Arabic.
  time: { ...texts.note, marginTop: space.xs, textAlign: 'left' },
  ownTime: { textAlign: 'right' },
});
