import { useState } from 'react';
import type { Ticks } from '#/components/choosing/ticks';
import type { ScreenProps } from '#/components/navigation/routes';
import { useConfirmButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { type DepartmentNode, getTeacherDepartments } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { DepartmentRow } from './DepartmentRow';
import { childrenOf, type Department, firstTicks, rowsOf, tickedLeaves, toggleTick } from './departmentTree';

type Params = {
  selectedData: Department[];
  /** Called with `selectedData` if the user hasn't changed any tick. */
  callback: (departments: Department[]) => void;
};

const none: Department[] = [];

/** Chooses departments in the tree of the school. */
export function SelectDepartmentScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { selectedData = none, callback } = route.params ?? {};
  const tree = useRequest(getTeacherDepartments, [{ parentId: 0, fetchChild: 1 }]);
  // The root is the school itself, and a department can have the same id. Without departments below it, the tree is empty.
  const root = tree.data && childrenOf(tree.data).length > 0 ? { ...tree.data, id: 'school' } : undefined;
  const [folded, setFolded] = useState<ReadonlySet<Id>>(new Set());
  const [changedTicks, setChangedTicks] = useState<Ticks>();
  const ticks = changedTicks ?? (root ? firstTicks(root, selectedData) : new Set<Id>());
  const rows = root ? rowsOf(root, folded) : [];

  const fold = ({ id }: DepartmentNode, isFolded: boolean) =>
    setFolded((before) => new Set(isFolded ? [...before, id] : [...before].filter((other) => other !== id)));
  const tick = (node: DepartmentNode) => {
    if (!root) return;
    setChangedTicks(toggleTick(root, ticks, node));
    if (!ticks.has(node.id)) fold(node, false);
  };

  useConfirmButton('确定', () => callback?.(root && changedTicks ? tickedLeaves(root, changedTicks) : selectedData));

  return (
    <Container>
      <PagedList
        request={tree}
        data={rows}
        keyExtractor={({ node }) => String(node.id)}
        renderItem={({ item: { node, level } }) => (
          <DepartmentRow
            node={node}
            level={level}
            isChecked={ticks.has(node.id)}
            isFolded={folded.has(node.id)}
            onTick={() => tick(node)}
            onFold={() => fold(node, !folded.has(node.id))}
          />
        )}
      />
    </Container>
  );
}
