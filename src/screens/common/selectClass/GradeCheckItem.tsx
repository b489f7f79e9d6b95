import { memo } from 'react';
import { CheckRow } from '#/components/choosing/CheckRow';
import type { GradeClassNode } from '#/services/requests/school';
import { type ClassChoiceAction, classesOf } from './classChoice';

type Props = {
  grade: GradeClassNode;
  isChecked: boolean;
  checkedIds: GradeClassNode['id'][];
  /** One class only: grades can't be pressed. */
  alone: boolean;
  onChange: (action: ClassChoiceAction) => void;
};

/** A grade with its classes; re-renders only when one of its check marks changes. */
export const GradeCheckItem = memo(function GradeCheckItem({ grade, isChecked, checkedIds, alone, onChange }: Props) {
  return (
    <>
      <CheckRow
        title={grade.name}
        isChecked={isChecked}
        isDisabled={alone}
        onPress={() => onChange({ type: 'toggleGrade', grade })}
      />
      {classesOf(grade).map((node) => (
        <CheckRow
          key={node.id}
          title={node.name}
          level={1}
          isChecked={checkedIds.includes(node.id)}
          onPress={() => onChange(alone ? { type: 'only', node } : { type: 'toggleClass', grade, node })}
        />
      ))}
    </>
  );
}, isSame);

function isSame(before: Props, after: Props) {
  return (
    before.grade === after.grade &&
    before.isChecked === after.isChecked &&
    before.checkedIds.join() === after.checkedIds.join()
  );
}
