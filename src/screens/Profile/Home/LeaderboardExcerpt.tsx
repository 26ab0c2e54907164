import { StyleSheet, View } from 'react-native';
import { figuresOf } from '@/components/leaderboards/figures';
import { LeaderboardRow } from '@/components/leaderboards/LeaderboardRow';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PillButton } from '@/components/ui/PillButton';
import { useCategoryId } from '@/core/store';
import { openCategoryLeaderboard } from '@/routes/leaderboard';
import { space } from '@/theme/scale';
import { ColumnHeaders } from './ColumnHeaders';
import { excerptOf } from './ownRow';
import type { RowsAroundUser } from './slice';

interface Props {
  type: 'global' | 'regional';
  rows: RowsAroundUser;
  userId: number;
}

const VIEW = {
  global: { label: 'VIEW GLOBAL LEADERBOARD', translationKey: 'button_viewglobalLeaderboard' },
  regional: { label: 'VIEW REGIONAL LEADERBOARD', translationKey: 'button_viewregionalLeaderboard' },
};

export function LeaderboardExcerpt({ type, rows, userId }: Props) {
  const hidesCircuit = useCategoryId() !== 1;
  const excerpt = excerptOf(rows, userId);
  return (
    <View>
      {excerpt.length > 0 && <ColumnHeaders of="users" hidesCircuit={hidesCircuit} />}
      {excerpt.map((entry) => (
        <LeaderboardRow
          key={entry.rank}
          entry={entry}
          figures={[figuresOf(entry).score]}
          hidesCircuit={hidesCircuit}
        />
      ))}
      {excerpt.length === 0 && (
        <EmptyMessage
          translate
          message="You’re not on this leaderboard yet."
          messageTranslationKey="label_notRankedYet"
        />
      )}
      <PillButton
        look="primary"
        size="footer"
        {...VIEW[type]}
        onPress={() => openCategoryLeaderboard(type)}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({ button: { marginTop: space.xs } });
