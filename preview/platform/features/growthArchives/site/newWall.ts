import type { ClassPage } from '../records.ts';

type Child = { id: number; name: string; avatar: string };

/** A photo wall that nobody has touched: the children whose faces the school knows. */
export const newWall = (children: readonly Child[]): ClassPage['content'] =>
  Object.fromEntries(children.map(({ id, name, avatar }) => [`child${id}`, { text: name, source: avatar }]));
