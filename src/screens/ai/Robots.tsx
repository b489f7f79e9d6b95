import { StyleSheet, View } from 'react-native';
import { Picture, Pressable, Text } from '#/kit';
import { launch } from '#/services/host';
import { px, themeColors } from '#/theme';
import type { AiRobot } from './requests';

/** Assistants, two per row; a press opens the assistant in the host. */
export const Robots = ({ robots }: { robots: readonly AiRobot[] }) => (
  <View style={styles.grid}>
    {robots.map((robot) => (
      <Robot key={robot.robotId} robot={robot} />
    ))}
  </View>
);

const badges: Record<number, { text: string; color: string }> = {
  1: { text: '热', color: '#FF6767' },
  2: { text: '限免', color: '#999999' },
  3: { text: '新', color: themeColors.primary200 },
};

function Robot({ robot: { name, description, icon, tag, link } }: { robot: AiRobot }) {
  const badge = tag ? (badges[tag] ?? { text: '', color: '#999999' }) : undefined;
  return (
    <Pressable onPress={() => launch(link)} style={styles.robot}>
      <View style={styles.head}>
        <Picture uri={icon} width={px(24)} height={px(24)} />
        <Text variant="h3" numberOfLines={1} adjustsFontSizeToFit style={styles.name}>
          {name}
        </Text>
      </View>
      <Text variant="p4" color="gray300" numberOfLines={2}>
        {description}
      </Text>
      {badge && (
        <Text variant="p5" style={[styles.badge, { backgroundColor: badge.color }]}>
          {badge.text}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: px(10) },
  robot: {
    width: '48.5%',
    gap: px(6),
    padding: px(12),
    borderRadius: px(10),
    overflow: 'hidden',
    backgroundColor: themeColors.primaryBackground,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  name: { flex: 1 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: px(24),
    minHeight: 16,
    paddingHorizontal: px(6),
    borderBottomLeftRadius: px(8),
    overflow: 'hidden',
    lineHeight: 16,
    textAlign: 'center',
    color: '#fff',
  },
});
