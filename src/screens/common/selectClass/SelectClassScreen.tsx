import { useCallback, useMemo, useReducer } from 'react';
import { CheckRow } from '#/components/choosing/CheckRow';
import { SelectedTagBox } from '#/components/choosing/SelectedTagBox';
import type { ScreenProps } from '#/components/navigation/routes';
import { useConfirmButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import type { GradeClassNode } from '#/services/requests/school';
import { type ClassChoice, type ClassChoiceAction, chooseClasses, firstChoice, isChosenIn } from './classChoice';
import { GradeCheckItem } from './GradeCheckItem';

type Params = {
  /** Ids of the classes that are shown as chosen. */
  classDatas: GradeClassNode['id'][];
  /** One class only. */
  alone: boolean;
  /** Shows the full tree, with the classes that the default tree leaves out. */
  isFull: boolean;
  callback: (classes: GradeClassNode[]) => void;
};

const none: GradeClassNode[] = [];
const noIds: Params['classDatas'] = [];

export function SelectClassScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { classDatas = noIds, alone = false, isFull = false, callback } = route.params ?? {};
  const tree = useGradeClasses(isFull);
  const grades = tree.data?.children ?? none;
  // A cached tree may lack a new class: until the user changes the choice, it is computed from the newest answer.
  const initialChoice = useMemo(() => firstChoice(grades, classDatas), [grades, classDatas]);
  const [changed, change] = useReducer(
    (before: ClassChoice | undefined, action: ClassChoiceAction) => chooseClasses(before ?? initialChoice, action),
    undefined,
  );
  const choice = changed ?? initialChoice;

  const remove = useCallback((node: GradeClassNode) => change({ type: 'remove', node }), []);

  // Disabled until the tree has loaded: otherwise confirming would clear the caller's classes.
  useConfirmButton(`确定(${choice.classes.length})`, () => callback?.(choice.classes), { disabled: !tree.data });

  return (
    <Container>
      <PagedList
        request={tree}
        data={grades}
        emptyDataText="暂时没有相关数据"
        keyExtractor={(grade) => String(grade.id)}
        _ListHeaderComponent={
          <>
            <SelectedTagBox items={choice.classes} onRemove={remove} />
            {grades.length > 0 && (
              <CheckRow
                title="全部班级"
                isChecked={choice.grades.length === grades.length}
                isDisabled={alone}
                onPress={() => change({ type: 'toggleAll', tree: grades })}
              />
            )}
          </>
        }
        renderItem={({ item }) => (
          <GradeCheckItem
            grade={item}
            isChecked={choice.grades.includes(item.id)}
            checkedIds={(item.children ?? none).filter((node) => isChosenIn(choice, node)).map((node) => node.id)}
            alone={alone}
            onChange={change}
          />
        )}
        extraData={choice}
      />
    </Container>
  );
}
