/*
 * Shows a parent three tabs of tasks, one for each stage, on a white card below a strip of grey.
 * Each tab hands its `type` to a list that makes its own request, so the tabs share no data.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from '#/components/page/Container';
import { EdgeView } from '#/components/page/EdgeView';
import { TabView } from '#/kit';
import { reportUMeng } from '#/services/host';
import { themeColors, unitWidth } from '#/theme';
import { ParentIndex } from './ParentIndex';

/**
 * `as const` keeps each `type` a literal 1, 2 or 3; widened to `number` it wouldn't fit
 * `TaskStage`.
 */
const tabs = [
  { key: 'running', title: '进行中', type: 1 },
  { key: 'done', title: '已完成', type: 2 },
  { key: 'ended', title: '已结束', type: 3 },
] as const;

/** The tasks of a parent's child. */
export function ParentIndexScreen() {
  useEffect(() => reportUMeng('homework_homepage'), []);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <EdgeView style={styles.card}>
        <TabView routes={tabs} lazy={false} renderScene={({ type }) => <ParentIndex type={type} />} />
      </EdgeView>
    </Container>
  );
}

/**
 * Without `overflow: 'hidden'` the tabs would paint over the card's rounded top corners.
 */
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
