import { type Field, optional, read, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import type { Call } from '../../../core/router.ts';
import type { Archive } from '../records.ts';

/** The pages that every album has once, with their type and fields. Parents can't change a `staffOnly` one. */
const kinds = [
  { type: 3, key: 'profile', fields: ['name', 'avatar', 'gender', 'class', 'age'] },
  { type: 4, key: 'family', fields: ['image', 'describe'] },
  { type: 5, key: 'parentWords', fields: ['message'] },
  { type: 6, key: 'teacherWords', fields: ['message'], staffOnly: true },
] as const;

/** Returns the album's page with this record id, if it is one that every album has once. */
export function findSinglePage(archive: Archive, recordId: number) {
  const found = kinds.find(({ key }) => archive[key].recordId === recordId);
  if (!found) return undefined;
  const { type, key, fields, ...rights } = found;
  const { content } = archive[key];
  return {
    shown: () => ({
      ...{ title: '', createTime: '', type, directoryId: 0, sourceId: '0', archivesMedia: [] },
      content: content ? JSON.stringify(content) : '',
    }),
    write({ user, body }: Pick<Call, 'user' | 'body'>) {
      if ('staffOnly' in rights && user.app === 'parent') refuse(403, '此页面内容由老师修改');
      const sent = parsed(read(body, { content: text('内容', 5000) }).content);
      const shape = Object.fromEntries(
        fields.map((name): [string, Field<string>] => [name, optional(text('内容'), '')]),
      );
      Object.assign(archive, { [key]: { recordId, content: read(sent, shape) } });
    },
  };
}

function parsed(content: string): unknown {
  try {
    return JSON.parse(content);
  } catch {
    return refuse(400, '提交的内容格式不正确');
  }
}
