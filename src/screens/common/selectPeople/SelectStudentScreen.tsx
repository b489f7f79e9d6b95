import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { type GradeClassChoice, GradeClassPicker } from '#/components/school/GradeClassPicker';
import { firstGradeWithClass, useGradeClasses } from '#/components/school/useGradeClasses';
import { ListRow, sheets } from '#/kit';
import { getStudentList } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { PeoplePicker } from './PeoplePicker';
import type { PickerPerson } from './peopleSections';

type Params = {
  /** One child only. */
  alone: boolean;
  /** Ids of the children who are shown as chosen when their class loads. */
  echoData: Id[];
  /** `class` is the class of all children in `data`. */
  callback: (choice: { data: PickerPerson[]; class?: GradeClassChoice['class'] }) => void;
};

const CLASS_SHEET = 'studentSelectClassDialog';

/** Chooses children of one class at a time. */
export function SelectStudentScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { alone, echoData = [], callback } = route.params ?? {};
  const tree = useGradeClasses();
  const [chosen, setChosen] = useState<GradeClassChoice>();
  const current = chosen ?? firstGradeWithClass(tree.data);
  const classId = current?.class.id ?? '';
  const students = useRequest(getStudentList, [{ classId }], { when: tree.data !== undefined });

  return (
    <Container>
      {/* The `key` resets the choice when the class changes. */}
      <PeoplePicker
        key={classId}
        people={students.data}
        request={tree.data ? students : tree}
        chosenIds={echoData}
        alone={alone}
        onConfirm={(data) => callback?.({ data, class: current?.class })}
      >
        {current && (
          <ListRow title={`${current.grade.name}${current.class.name}`} onPress={() => sheets.show(CLASS_SHEET)} />
        )}
      </PeoplePicker>
      <GradeClassPicker id={CLASS_SHEET} title="选择一个班级" echoData={current} onConfirm={setChosen} />
    </Container>
  );
}
