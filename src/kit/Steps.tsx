import { StyleSheet, View } from 'react-native';
import { px, themeColors } from '#/theme';
import { Icon } from './Icon';
import { Text } from './Text';

type Step = { title: string; time?: string; description?: string };

/** A list of what has happened, from top to bottom in the order given. */
export function Steps({ steps }: { steps: readonly Step[] }) {
  return (
    <View role="list">
      {steps.map(({ title, time, description }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a log only grows, and two entries may say the same
        <View key={index} role="listitem" style={styles.step}>
          <View style={styles.rail}>
            <Icon name="check-circle-fill" size={18} color={themeColors.primary200} />
            {index < steps.length - 1 && <View style={styles.line} />}
          </View>
          <View style={[styles.body, index < steps.length - 1 && styles.before]}>
            <View style={styles.head}>
              <Text variant="p2" color="gray500" style={styles.title}>
                {title}
              </Text>
              {time && (
                <Text variant="p4" color="gray300">
                  {time}
                </Text>
              )}
            </View>
            {description && (
              <Text variant="p3" color="gray300">
                {description}
              </Text>
            )}
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: px(10) },
  rail: { alignItems: 'center', gap: px(4), paddingTop: 1 },
  line: { flex: 1, width: 1, marginBottom: px(3), backgroundColor: themeColors.gray100 },
  body: { flex: 1, gap: 2 },
  before: { paddingBottom: px(20) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  title: { flex: 1 },
});
