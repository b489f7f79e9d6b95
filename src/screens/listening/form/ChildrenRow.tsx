import { navigate } from '#/components/navigation/navigate';
import { ListRow } from '#/kit';
import type { Id } from '#/services/serviceAddresses';

/** `studentName`: their class and their names. */
export type ChosenChildren = { studentIds: Id[]; studentName: string };

type Props = { chosen: ChosenChildren; onChange: (chosen: ChosenChildren) => void };

/** The row that chooses the children of the talk. */
export function ChildrenRow({ chosen: { studentIds, studentName }, onChange }: Props) {
  const choose = () =>
    navigate('CommonStack', {
      screen: 'SelectStudentScreen',
      params: {
        alone: false,
        echoData: studentIds,
        callback: ({ data, class: group }) =>
          data.length > 0 &&
          onChange({
            studentIds: data.map(({ id }) => id),
            studentName: `${group?.name ?? ''}-${data.map(({ name }) => name).join('、')}`,
          }),
      },
    });
  return (
    <ListRow title="儿童姓名" isRequired value={studentName} isWrapped placeholder="请选择儿童" onPress={choose} />
  );
}
