import type { ClassPage } from '../records.ts';

type Child = { id: number; name: string; avatar: string };

/** A photo wall that nobody has composed yet. */
export const newWall = (children: readonly Child[]): ClassPage['content'] =>
  Object.fromEntries(children.map(({ id, name, avatar }) => [`child${id}`, { text: name, source: avatar }]));
