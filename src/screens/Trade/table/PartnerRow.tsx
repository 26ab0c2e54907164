import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  partner: { username: string; avatar: string; group?: number };
  title: string;
  children?: ReactNode;
}

export const PartnerRow = ({ partner, title, children }: Props) => (
  <View style={styles.row}>
    <Avatar path={partner.avatar} size={44} />
    <View style={styles.words}>
      <Text style={texts.note}>{title}</Text>
      <View style={styles.nameLine}>
        <Text numberOfLines={1} style={styles.name}>
          {partner.username}
        </Text>
        <VerifiedBadge user={partner} />
      </View>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.page,
    paddingVertical: space.s,
  },
  words: { flex: 1, alignItems: 'flex-start' },
  nameLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { ...fontWeightBlack(), flexShrink: 1, fontSize: 16, lineHeight: 22, color: colors.white },
});
