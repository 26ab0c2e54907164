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

/** What can be done with the author of a message. */
export interface ChatAction {
  icon: ImageRequireSource;
  label: string;
  onPress: (author: ChatUser) => void;
}

interface Props {
  message: ShownMessage;
  /** The older one above it. */
  previous: ShownMessage | undefined;
  /** The newer one below it. */
  next: ShownMessage | undefined;
  isOwn: boolean;
  action: ChatAction;
}

/** Together with the button as large as a finger needs. Below it begins the author's picture. */
const ACTION_REACH = { top: 8, bottom: 4, left: 6, right: 6 };

/** A message. Of several in a row by one author, the first has the name, and the last the picture and the time. */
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
          hitSlop={ACTION_REACH}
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
            hasName={isNewDay || !isSameAuthor(message, previous)}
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
  // What stands beside the last message of a run is higher: no gap opens within the run.
  chained: { alignSelf: 'flex-start' },
  // Arabic words would begin at the far end.
  time: { ...texts.note, marginTop: space.xs, textAlign: 'left' },
  ownTime: { textAlign: 'right' },
});
