import { FlashList } from '@shopify/flash-list';
import { StyleSheet } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { ListCell } from '@/components/ui/ListCell';
import { Loader } from '@/components/ui/Loader';
import { noResponseText } from '@/core/toasts/noConnection';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { type ChatAction, ChatMessageRow } from './ChatMessageRow';
import { keyOf, type ShownMessage } from './messages';
import { useStickToEnd } from './useStickToEnd';

interface Props {
  /** Newest first. Undefined until they have loaded. */
  messages: readonly ShownMessage[] | undefined;
  isDisconnected: boolean;
  /** The signed-in user. */
  userId: number | undefined;
  action: ChatAction;
}

export function MessageList({ messages, isDisconnected, userId, action }: Props) {
  const stickToEnd = useStickToEnd(messages, userId);
  if (!messages) return isDisconnected ? <EmptyMessage message={noResponseText()} /> : <Loader />;
  if (messages.length === 0) {
    return <EmptyMessage message={t('label_noMessages', 'No messages yet. Say hello!')} />;
  }
  const oldestFirst = [...messages].reverse();
  return (
    <FlashList
      {...stickToEnd}
      data={oldestFirst}
      keyExtractor={keyOf}
      renderItem={withItemErrorBoundary(({ item, index }) => (
        <ChatMessageRow
          message={item}
          previous={oldestFirst[index - 1]}
          next={oldestFirst[index + 1]}
          isOwn={item.user._id === userId}
          action={action}
        />
      ))}
      // A row also depends on the messages above and below it, so render all rows again if the messages change.
      extraData={oldestFirst}
      maintainVisibleContentPosition={{ startRenderingFromBottom: true }}
      CellRendererComponent={ListCell}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingVertical: space.m } });
