import { StyleSheet, View } from 'react-native';
import { Gradient, Pressable, ScrollView, Text } from '#/kit';
import type { NavColumn } from '#/screens/discover/requests';
import type { Id } from '#/services/serviceAddresses';
import { linesFor, px, themeColors, unitWidth } from '#/theme';

type Props = { columns: readonly NavColumn[]; chosen?: Id; onChoose: (navId: Id) => void };

/** The upper two levels of the library: headings, and the groups under them. */
export const Groups = ({ columns, chosen, onChoose }: Props) => (
  <View style={styles.groups}>
    <ScrollView role="tablist" showsVerticalScrollIndicator={false}>
      {columns.map(({ navId, title, children }) => (
        <View key={navId}>
          <View style={styles.heading}>
            <View style={styles.bar}>
              <Gradient direction="down" colors={[themeColors.primary400, themeColors.primary200]} />
            </View>
            <Text role="heading" variant="h3" numberOfLines={linesFor(2)} style={styles.title}>
              {title}
            </Text>
          </View>
          {children?.map((group) => {
            const isChosen = group.navId === chosen;
            return (
              <Pressable
                key={group.navId}
                role="tab"
                aria-selected={isChosen}
                onPress={() => onChoose(group.navId)}
                style={[styles.group, isChosen && styles.chosen]}
              >
                <Text variant="p3" numberOfLines={linesFor(2)} style={isChosen && styles.marked}>
                  {group.title}
                </Text>
              </Pressable>
            );
          })}
        </View>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  groups: { width: 175 * unitWidth },
  heading: { flexDirection: 'row', alignItems: 'center', gap: px(4), paddingTop: px(12), paddingLeft: px(6) },
  bar: { width: px(5), height: px(20), borderRadius: px(3), overflow: 'hidden' },
  title: { flex: 1 },
  group: { minHeight: 44, justifyContent: 'center', paddingVertical: px(4), paddingHorizontal: px(10) },
  chosen: { backgroundColor: '#F7F9FF' },
  marked: { backgroundColor: 'rgba(75, 127, 255, 0.24)', alignSelf: 'flex-start' },
});
