import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { RosterHeading, RosterTile, type RosterTileProps } from './RosterTile';

interface Props extends RosterTileProps {
  disabled?: boolean;
  /** Stand under the name; the level's warning comes first. */
  levelWarning?: ReactNode;
  highWarning?: ReactNode;
  /** After the footer, at the other end. */
  buttons?: ReactNode;
}

/** A roster among others in a list. */
export function RosterRow({
  warning,
  levelWarning,
  highWarning,
  footer,
  buttons,
  headerStyle,
  ...tile
}: Props) {
  return (
    <RosterTile
      {...tile}
      ground={colors.darkermorePurple}
      header={
        <RosterHeading
          roster={tile.roster}
          warning={warning}
          nameStyle={styles.name}
          badge={{ size: 30, fontSize: 12 }}
          belowName={levelWarning || highWarning}
          style={headerStyle}
        />
      }
      footer={
        (footer || buttons) && (
          <View style={styles.footer}>
            {footer}
            {buttons}
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  name: { ...fontNumberBold(), fontSize: 14 },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
    paddingHorizontal: space.m,
    paddingBottom: space.m,
  },
});
