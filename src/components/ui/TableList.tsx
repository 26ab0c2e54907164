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
  /** Width of the column, relative to the other columns. */
  width: number;
  /** Makes the header a button that calls this. */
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
  /** If empty, there is no header row. */
  headers: TableHeader[];
  preheader?: ReactElement | null;
  /** Replaces all of the table's own styles. Start from `tableStyles` to change only some of them. */
  styles?: TableStyles;
}

export function TableList({ headers, preheader, styles = tableStyles, ...rows }: Props) {
  return (
    <PagedList
      {...rows}
      keyOf={({ id }) => id}
      ListHeaderComponent={
        <View style={styles.header}>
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
      // With a larger font size, the text wouldn't fit into its column.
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
  header: { backgroundColor: colors.transparent },
  headerRow: {
    flexDirection: 'row',
    alignItems: 'center',
    // Width of the chevrons in the rows, so that each header is above its column.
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
