import { View } from 'react-native';
import { Tag } from '#/kit';
import { statusOf } from './applicationStatus';

type Props = {
  /** 1 a leave, 2 a fill-card. */
  type: number;
  status: number;
  isInList?: boolean;
};

/** The status of an application. */
export function StatusTag({ type, status, isInList = false }: Props) {
  const state = statusOf(type, status);
  if (!state) return null;
  return (
    <View>
      <Tag text={state.text} color={isInList ? state.listColor : state.color} />
    </View>
  );
}
