import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CirclePercentage } from '#/components/controls/CirclePercentage';
import type { Navigation } from '#/components/navigation/routes';
import { Icon, Pressable, Text } from '#/kit';
import type { ActivationCount } from '#/services/requests/common';
import { px, themeColors, unitWidth } from '#/theme';

type Props = {
  title: string;
  /** Missing until it is known. */
  count?: ActivationCount;
  colors?: readonly string[];
  /** Whom the search finds: 1 children, 2 staff. */
  searchType: 1 | 2;
  /** Stands at the right of the counts. */
  children?: ReactNode;
};

/** The head of a list of the school's people: how many of them use the app, and the way to the search. */
export function RosterHead({ title, count, colors, searchType, children }: Props) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const { activatedCount = 0, unactivateCount = 0 } = count ?? {};
  const rate = Math.floor((activatedCount * 100) / (activatedCount + unactivateCount || 1));
  const size = 180 * unitWidth;

  return (
    <View style={styles.head}>
      <View style={styles.card}>
        <Text role="heading" variant="h2">
          {title}
        </Text>
        <View style={styles.counts}>
          <View role="progressbar" aria-label={title} aria-valuenow={rate}>
            <CirclePercentage attendRate={rate} gradientColorArr={colors} width={size} height={size} />
          </View>
          <View style={styles.lines}>
            <Text variant="p1">已激活：{activatedCount}</Text>
            <Text variant="p1">未激活：{unactivateCount}</Text>
          </View>
          {children}
        </View>
      </View>
      <Pressable style={styles.search} onPress={() => navigation.navigate('SearchScreen', { type: searchType })}>
        <Icon name="magnifying-glass" size={px(18)} color={themeColors.gray300} />
        <Text variant="p2" color="gray300">
          搜索联系人
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: px(12), padding: px(12), paddingBottom: 0 },
  card: { padding: px(16), gap: px(8), borderRadius: px(12), backgroundColor: '#fff' },
  counts: { flexDirection: 'row', alignItems: 'center', gap: px(20) },
  lines: { flex: 1, gap: px(8) },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(6),
    height: px(40),
    borderRadius: px(20),
    backgroundColor: '#fff',
  },
});
