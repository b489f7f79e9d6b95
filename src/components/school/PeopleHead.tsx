import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CirclePercentage } from '#/components/controls/CirclePercentage';
import { Card, Icon, Pressable, Text } from '#/kit';
import { px, themeColors, unitWidth } from '#/theme';

type Props = {
  title: string;
  /** How many people have done it, and how many haven't, each with a label: `['已激活', 12]`. */
  done: Count;
  missing: Count;
  colors?: readonly string[];
  /** The text on the search button. */
  search: string;
  onSearch: () => void;
  /** Shown at the right of the counts. */
  children?: ReactNode;
};

/** `count` is undefined until it is known. */
type Count = readonly [name: string, count?: number];

/** The top of a list of people: shows how many of them have done something, and a button that opens the search. */
export function PeopleHead({ title, done, missing, colors, search, onSearch, children }: Props) {
  const [, doneCount = 0] = done;
  const [, missingCount = 0] = missing;
  const rate = Math.floor((doneCount * 100) / (doneCount + missingCount || 1));
  const size = 180 * unitWidth;

  return (
    <View style={styles.head}>
      <Card style={styles.card}>
        <Text role="heading" variant="h2">
          {title}
        </Text>
        <View style={styles.counts}>
          <View role="progressbar" aria-label={title} aria-valuenow={rate}>
            <CirclePercentage attendRate={rate} gradientColorArr={colors} width={size} height={size} />
          </View>
          <View style={styles.lines}>
            <Text variant="p1">{countText(done)}</Text>
            <Text variant="p1">{countText(missing)}</Text>
          </View>
          {children}
        </View>
      </Card>
      <Pressable style={styles.search} onPress={onSearch}>
        <Icon name="magnifying-glass" size={px(18)} color={themeColors.gray300} />
        <Text variant="p2" color="gray300">
          {search}
        </Text>
      </Pressable>
    </View>
  );
}

const countText = ([name, count]: Count) => `${name}：${count ?? '-'}`;

const styles = StyleSheet.create({
  head: { gap: px(12), padding: px(12), paddingBottom: 0 },
  card: { gap: px(8) },
  counts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px(20) },
  lines: { flexGrow: 1, gap: px(8) },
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
