import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { reportUMeng } from '#/services/host';
import { themeColors, unitWidth } from '#/theme';
import { ParentIndex } from './ParentIndex';

const tabs = [
  { key: 'running', title: '进行中', type: 1 },
  { key: 'done', title: '已完成', type: 2 },
  { key: 'ended', title: '已结束', type: 3 },
] as const;

/** The tasks of a parent's child. */
export function ParentIndexScreen() {
  useEffect(() => reportUMeng('homework_homepage'), []);
  // The card goes on below the home indicator, as its lists do.
  const { bottom } = useSafeAreaInsets();
  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={[styles.card, { marginBottom: -bottom, paddingBottom: bottom }]}>
        <TabView routes={tabs} lazy={false} renderScene={({ type }) => <ParentIndex type={type} />} />
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    marginTop: 20 * unitWidth,
    borderTopLeftRadius: 30 * unitWidth,
    borderTopRightRadius: 30 * unitWidth,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
});
