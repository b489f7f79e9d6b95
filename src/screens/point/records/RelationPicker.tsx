import { ChoiceChip } from '#/components/controls/ChoiceChip';
import { pickOption } from '#/components/controls/picker/pickOption';
import { useRequest } from '#/components/requests/useRequest';
import { toast } from '#/kit';
import { childInfo } from '#/screens/circleOfFriends/requests';
import { userStore } from '#/store/userStore';
import { relationsFilter } from '#/utils/codeTables';

type Props = { relation: string; onConfirm: (relation: string) => void };

/** Filters the records by a member of the child's family group; "" is the whole family. */
export function RelationPicker({ relation, onConfirm }: Props) {
  const studentId = userStore((user) => user.studentId);
  const child = useRequest(childInfo, [{ id: studentId }]);
  const pick = async () => {
    const family = (child.data ?? (await child.reload()))?.parentList ?? [];
    const members = family.map((member) => ({
      title: nameOf(member.relation),
      value: String(member.relation),
    }));
    if (members.length === 0) return toast.middle('没有亲友团数据');
    const chosen = await pickOption('选择亲友团关系', members, relation);
    if (chosen) onConfirm(chosen);
  };
  return <ChoiceChip text={relation ? nameOf(relation) : '全体'} onPress={pick} />;
}

/** A relation that isn't in the table is shown as "other relative" (21). */
const nameOf = (relation: number | string) => relationsFilter(relation) || relationsFilter(21);
