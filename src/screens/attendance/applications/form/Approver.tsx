import { useRequest } from '#/components/requests/useRequest';
import { getUserRelationInfo } from '#/screens/attendance/requests/leave';
import { getStaffsList } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';
import { ChoiceRow } from './ChoiceRow';

/** The approver of an application; empty until one is chosen. */
export type ApplyPeople = readonly [] | readonly [name: string, id: Id];

type Props = {
  applyPeople: ApplyPeople;
  changeHandle: (applyPeople: ApplyPeople) => void;
  problem?: string;
};

/** The field for the approver: parents choose a teacher of their child, staff choose any member of staff. */
export function Approver({ applyPeople: [name, id], changeHandle, problem }: Props) {
  const isOfStaff = userStore(isStaff);
  const staff = useRequest(getStaffsList, [], { when: isOfStaff });
  const teachers = useRequest(getUserRelationInfo, [], { when: !isOfStaff });
  return (
    <ChoiceRow<{ id: Id; name: string }>
      title="审批人"
      problem={problem}
      value={name}
      request={isOfStaff ? staff : teachers}
      optionOf={(person) => ({ label: person.name, value: String(person.id) })}
      chosen={String(id)}
      onChoose={(person) => changeHandle([person.name, person.id])}
      pickerTitle="选择审核人"
      emptyText="当前无审核人！"
    />
  );
}
