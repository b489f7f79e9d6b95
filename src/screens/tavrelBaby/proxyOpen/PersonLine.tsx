import { memo, useMemo } from 'react';
import { useStore } from 'zustand';
import { commonImages } from '#/assets/images/common';
import { CheckRow } from '#/components/choosing/CheckRow';
import { hasAll, type TickStore, toggled } from '#/components/choosing/ticks';
import { Text } from '#/kit';
import { useTime } from '#/services/useTime';
import type { Line } from './lines';
import { isOpen, type ServedParent, stateText } from './serviceState';

type Props = { line: Line; ticks: TickStore };

/** A child or a parent to tick. Among thousands of lines, a tick re-renders only those that it changes. */
export const PersonLine = memo(function PersonLine({ line, ticks }: Props) {
  const { title, avatar, isParent, ids, service } = line;
  const isChecked = useStore(ticks, ({ ids: ticked }) => hasAll(ticked, ids));
  const state = useMemo(() => service && <State service={service} />, [service]);
  return (
    <CheckRow
      title={title}
      note={state}
      level={isParent ? 1 : 0}
      picture={isParent ? undefined : commonImages.babyHeaderIcon}
      avatar={avatar}
      isChecked={isChecked}
      onPress={() => ticks.setState(({ ids: before }) => ({ ids: toggled(before, ids) }))}
    />
  );
});

function State({ service }: { service: ServedParent }) {
  const isRunning = useTime((now) => isOpen(service, now));
  return (
    <Text variant="p3" numberOfLines={1} color={isRunning ? 'gray300' : 'dangerColor'}>
      {stateText(service, isRunning)}
    </Text>
  );
}
