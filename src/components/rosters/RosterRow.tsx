/*
 * Renders a roster as a compact list entry by filling in the header and footer of `RosterTile`.
 * The props that concern the heading or the footer are taken out here, and the rest goes to the
 * tile unchanged, including `disabled`. At most one of the two warnings appears below the name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { RosterHeading, RosterTile, type RosterTileProps } from './RosterTile';

interface Props extends RosterTileProps {
  disabled?: boolean;
  /** Shown below the name. */
  levelWarning?: ReactNode;
  /** Shown below the name, unless there is a `levelWarning`. */
  highWarning?: ReactNode;
  buttons?: ReactNode;
}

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
      background={colors.darkermorePurple}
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

/**
 * The footer wraps, so buttons that don't fit beside the footer's content move to the next line.
 * Without footer and buttons, this padded view isn't rendered at all.
 */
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
