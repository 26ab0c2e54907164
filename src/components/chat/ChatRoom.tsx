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
  /** Of that slice. */
  state: ChatState;
  room: Room;
  /** Beside what others say. */
  action: ChatAction;
  /** Called with what has been sent, and with what had been said before, newest first. */
  onSent: (text: string, history: readonly ShownMessage[]) => void;
}

/** Everything that is said in a room, and the field to say more. */
export function ChatRoom(props: Props) {
  // What is being written belongs to the room too.
  return <OpenRoom key={props.room.path} {...props} />;
}

function OpenRoom({ chat, state, room, action, onSent }: Props) {
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const isCutOff = useChatRoom(chat, room);
  const known = state.messages[room.path];
  const messages = known && newestFirst(known);
  const draft = useDraft({ chat, room, messages, returned: state.returned[room.path], onSent });

  return (
    <AboveKeyboard onIphonesToo>
      <MessageList messages={messages} isCutOff={isCutOff} userId={userId} action={action} />
      {isCutOff && messages && (
        <TranslatedText translationKey="label_chatCutOff" multiline style={styles.cutOff}>
          No connection. You’ll see new messages later.
        </TranslatedText>
      )}
      <ChatInput {...draft} />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  cutOff: {
    ...texts.note,
    paddingVertical: space.xs,
    backgroundColor: colors.darkPink20,
    color: colors.white,
    textAlign: 'center',
  },
});
