import type { Ticks } from '#/components/choosing/ticks';
import type { DepartmentNode } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';

export type Department = Pick<DepartmentNode, 'id' | 'name'>;

/** The rows that the tree shows while some of its nodes are folded. */
export function rowsOf(
  node: DepartmentNode,
  folded: ReadonlySet<Id>,
  level = 0,
): { node: DepartmentNode; level: number }[] {
  const children = folded.has(node.id) ? [] : childrenOf(node);
  return [{ node, level }, ...children.flatMap((child) => rowsOf(child, folded, level + 1))];
}

export const childrenOf = (node: DepartmentNode) => node.children ?? [];

/** Departments without others below them; only these are handed to the caller. */
const leavesOf = (node: DepartmentNode): DepartmentNode[] =>
  childrenOf(node).length > 0 ? childrenOf(node).flatMap(leavesOf) : [node];

/** What is ticked when the tree opens: the caller's departments, and no parent yet. */
export function firstTicks(root: DepartmentNode, chosen: readonly Department[]): Ticks {
  const chosenIds = new Set(chosen.map(({ id }) => String(id)));
  return new Set(
    leavesOf(root)
      .map(({ id }) => id)
      .filter((id) => chosenIds.has(String(id))),
  );
}

/** Ticks or clears a node with everything below it. A node above it is ticked if all of its children are. */
export function toggleTick(root: DepartmentNode, ticks: Ticks, node: DepartmentNode): Ticks {
  const next = new Set(ticks);
  const setTicked = ({ id }: DepartmentNode, isTicked: boolean) => (isTicked ? next.add(id) : next.delete(id));
  for (const each of withDescendants(node)) setTicked(each, !ticks.has(node.id));
  for (const parent of pathTo(root, node))
    setTicked(
      parent,
      childrenOf(parent).every(({ id }) => next.has(id)),
    );
  return next;
}

export const tickedLeaves = (root: DepartmentNode, ticks: Ticks): Department[] =>
  leavesOf(root)
    .filter(({ id }) => ticks.has(id))
    .map(({ id, name }) => ({ id, name }));

const withDescendants = (node: DepartmentNode): DepartmentNode[] => [
  node,
  ...childrenOf(node).flatMap(withDescendants),
];

/** The ancestors of `node`, nearest first. */
function pathTo(from: DepartmentNode, node: DepartmentNode): DepartmentNode[] {
  for (const child of childrenOf(from)) {
    if (child === node) return [from];
    const path = pathTo(child, node);
    if (path.length > 0) return [...path, from];
  }
  return [];
}
