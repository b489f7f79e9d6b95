import { useState } from 'react';
import { CheckRow } from '#/components/choosing/CheckRow';
import { GroupCheckRow } from '#/components/choosing/GroupCheckRow';
import { hasAll, type Ticks, toggled } from '#/components/choosing/ticks';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { toast } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { getGradeClassApi, type SchoolDeptNode } from './requests/classes';

/** Chooses classes, or all of a grade at once. */
export function ClassChooseScreen({ route }: ScreenProps<'BabyTaskStack', { update: (classIds: Id[]) => void }>) {
  const { update } = route.params ?? {};
  const tree = useRequest(getGradeClassApi, []);
  const grades = gradesIn(tree.data);
  const [ticks, setTicks] = useState<Ticks>(new Set());
  const [openGrades, setOpenGrades] = useState<Ticks>(new Set());

  const chosen = grades.flatMap(classIdsOf).filter((id) => ticks.has(id));
  const returnResult = useReturnResult(update);
  useHeaderButton('确定', () => {
    if (chosen.length === 0) toast.top('你还没有选择班级');
    else if (update) void returnResult.run(chosen);
  });

  return (
    <Container>
      <PagedList
        request={tree}
        data={grades}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item: grade }) => (
          <>
            <GroupCheckRow
              title={grade.name}
              isChecked={hasAll(ticks, classIdsOf(grade))}
              isOpen={openGrades.has(grade.id)}
              onTick={() => setTicks(toggled(ticks, classIdsOf(grade)))}
              onToggle={() => setOpenGrades(toggled(openGrades, [grade.id]))}
            />
            {openGrades.has(grade.id) &&
              grade.sonDept?.map(({ id, name }) => (
                <CheckRow
                  key={id}
                  title={name}
                  level={1}
                  isChecked={ticks.has(id)}
                  onPress={() => setTicks(toggled(ticks, [id]))}
                />
              ))}
          </>
        )}
      />
    </Container>
  );
}

const GRADE = 2;

/** The grades that have classes, at any depth of the school's departments. */
const gradesIn = (nodes: SchoolDeptNode[] = []): SchoolDeptNode[] =>
  nodes.flatMap((node) => [...(node.type === GRADE && node.sonDept?.length ? [node] : []), ...gradesIn(node.sonDept)]);

const classIdsOf = ({ sonDept = [] }: SchoolDeptNode) => sonDept.map(({ id }) => id);
