import type { ReactElement, ReactNode } from 'react';
import { type ImageStyle, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { TranslatedText } from '@/translations/TranslatedText';
import { Chevron } from './Chevron';
import { DebouncedButton } from './DebouncedButton';
import { type ListSource, PagedList, type PagedListProps } from './PagedList';

export interface TableHeader {
  id: string | number;
  content: string;
  contentTranslationKey?: string;
  /** The column's share of the width. */
  width: number;
  /** Makes the header cell a button, for sorting and the like. */
  function?: () => void;
}

export interface TableRow {
  id: string | number;
  /** One cell for each header, in the same order. */
  data: { id: string | number; content: ReactNode }[];
  handlePress?: () => void;
}

type TableStyles = Record<'headerText', TextStyle> &
  Record<'chevron', ImageStyle> &
  Record<Exclude<keyof typeof tableStyles, 'headerText' | 'chevron'>, ViewStyle>;

interface Props extends ListSource<TableRow>, Pick<PagedListProps<TableRow>, 'empty' | 'ref'> {
  /** Without any there is no header row. */
  headers: TableHeader[];
  /** Drawn above the header row, and scrolls with it. */
  preheader?: ReactElement | null;
  /** Replaces the table's own styles as a whole. */
  styles?: TableStyles;
}

/** A `PagedList` whose entries are rows of a table. */
export function TableList({ headers, preheader, styles = tableStyles, ...rows }: Props) {
  return (
    <PagedList
      {...rows}
      keyOf={({ id }) => id}
      ListHeaderComponent={
        <View style={styles.head}>
          {preheader}
          {headers.length > 0 && (
            <View style={styles.headerRow}>
              {headers.map((header) => (
                <HeaderCell key={header.id} header={header} styles={styles} />
              ))}
            </View>
          )}
        </View>
      }
      renderItem={({ item, index }) => (
        <DebouncedButton onPress={item.handlePress}>
          <View style={[styles.row, index % 2 === 0 ? styles.evenRow : styles.oddRow]}>
            {item.data.map((cell, column) => (
              <View key={cell.id} style={[styles.cell, { flex: headers[column]?.width }]}>
                {cell.content}
              </View>
            ))}
            <View style={styles.chevronCell}>
              <Chevron style={styles.chevron} />
            </View>
          </View>
        </DebouncedButton>
      )}
    />
  );
}

function HeaderCell({ header, styles }: { header: TableHeader; styles: TableStyles }) {
  const share = { flex: header.width };
  const text = (
    <TranslatedText
      translationKey={header.contentTranslationKey}
      // Any larger, the words would leave their columns.
      allowFontScaling={false}
      style={[styles.headerText, header.function ? null : share]}
    >
      {header.content}
    </TranslatedText>
  );
  return header.function ? (
    <DebouncedButton onPress={header.function} style={share}>
      {text}
    </DebouncedButton>
  ) : (
    text
  );
}

export const tableStyles = StyleSheet.create({
  head: { backgroundColor: colors.transparent },
  headerRow: {
    flexDirection: 'row',
    alignItems: 'center',
    // Ends where the chevrons begin, so that each heading stands over its column.
    paddingRight: 40,
    paddingVertical: 8,
    backgroundColor: colors.darkerPurple,
  },
  headerText: { paddingLeft: 8, color: colors.inactive, fontSize: 10, opacity: 0.75 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 50 },
  evenRow: { backgroundColor: colors.darkPurple },
  oddRow: { backgroundColor: colors.darkerPurple },
  cell: { paddingVertical: 2, paddingLeft: 8 },
  chevronCell: { width: 40, height: 50, alignItems: 'center', justifyContent: 'center' },
  chevron: { width: 12, height: 12, tintColor: colors.inactive },
});
