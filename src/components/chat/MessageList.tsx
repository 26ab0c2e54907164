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
import { useNewestInSight } from './useNewestInSight';

interface Props {
  /** Newest first; absent until they have come. */
  messages: readonly ShownMessage[] | undefined;
  isCutOff: boolean;
  /** The signed-in user. */
  userId: number | undefined;
  action: ChatAction;
}

/** The newest message stands at the bottom, and new ones push the others up. */
export function MessageList({ messages, isCutOff, userId, action }: Props) {
  const newestInSight = useNewestInSight(messages, userId);
  if (!messages) return isCutOff ? <EmptyMessage message={noResponseText()} /> : <Loader />;
  if (messages.length === 0) {
    return <EmptyMessage message={t('label_noMessages', 'No messages yet. Say hello!')} />;
  }
  const listed = [...messages].reverse();
  return (
    <FlashList
      {...newestInSight}
      data={listed}
      keyExtractor={keyOf}
      renderItem={withItemErrorBoundary(({ item, index }) => (
        <ChatMessageRow
          message={item}
          previous={listed[index - 1]}
          next={listed[index + 1]}
          isOwn={item.user._id === userId}
          action={action}
        />
      ))}
      // A row shows what its neighbours are.
      extraData={listed}
      maintainVisibleContentPosition={{ startRenderingFromBottom: true }}
      CellRendererComponent={ListCell}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingVertical: space.m } });
