import { StyleSheet } from 'react-native';
import { AboveKeyboard } from '@/components/ui/AboveKeyboard';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { ChatInput } from './ChatInput';
import type { ChatAction } from './ChatMessageRow';
import type { ChatSlice, ChatState, Room } from './createChatSlice';
import { MessageList } from './MessageList';
import { newestFirst, type ShownMessage } from './messages';
import { useChatRoom } from './useChatRoom';
import { useDraft } from './useDraft';

interface Props {
  chat: ChatSlice;
  state: ChatState;
  room: Room;
  action: ChatAction;
  /** Called when a message has been sent, with its text and the earlier messages of the room, newest first. */
  onSent: (text: string, history: readonly ShownMessage[]) => void;
}

export function ChatRoom(props: Props) {
  // The key empties the message field when the user switches to another room.
  return <OpenRoom key={props.room.path} {...props} />;
}

function OpenRoom({ chat, state, room, action, onSent }: Props) {
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const isDisconnected = useChatRoom(chat, room);
  const oldestFirst = state.messages[room.path];
  const messages = oldestFirst && newestFirst(oldestFirst);
  const draft = useDraft({ chat, room, messages, unsent: state.unsent[room.path], onSent });

  return (
    <AboveKeyboard hasBottomInput>
      <MessageList messages={messages} isDisconnected={isDisconnected} userId={userId} action={action} />
      {isDisconnected && messages && (
        <TranslatedText translationKey="label_chatCutOff" multiline style={styles.disconnected}>
          No connection. You’ll see new messages later.
        </TranslatedText>
      )}
      <ChatInput {...draft} />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  disconnected: {
    ...texts.note,
    paddingVertical: space.xs,
    backgroundColor: colors.darkPink20,
    color: colors.white,
    textAlign: 'center',
  },
});
