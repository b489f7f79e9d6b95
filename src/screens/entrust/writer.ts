import { relationsFilter } from '#/utils/codeTables';
import type { EntrustNote } from './requests';

/** Who wrote a note, such as "李沐辰的妈妈". */
export const writerOf = ({ studentName, relation }: Pick<EntrustNote, 'studentName' | 'relation'>) =>
  `${studentName ? `${studentName}的` : ''}${relationsFilter(relation)}`;
