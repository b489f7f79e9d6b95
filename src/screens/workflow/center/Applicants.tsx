import { memo, useDeferredValue } from 'react';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Chip, Chips } from '#/kit';
import { getStaffsList, type StaffMember } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { FilterSection } from './FilterSection';

type Props = { chosen?: readonly Id[]; onToggle: (id: Id) => void };

/** The filter by applicants: any number of the staff. */
export function Applicants(props: Props) {
  const staff = useRequest(getStaffsList, []);
  return (
    <FilterSection title="发起人">
      <Loaded request={staff} isSmall>
        {(people) => <People {...props} people={people} />}
      </Loaded>
    </FilterSection>
  );
}

const nobody: readonly StaffMember[] = [];

/** There may be hundreds of people: they render after the sheet has opened, and a tick re-renders only its own chip. */
function People({ people, chosen = [], onToggle }: Props & { people: readonly StaffMember[] }) {
  const shown = useDeferredValue(people, nobody);
  return (
    <Chips>
      {shown.map(({ id, name }) => (
        <Person key={id} id={id} name={name} isChosen={chosen.includes(id)} onToggle={onToggle} />
      ))}
    </Chips>
  );
}

type PersonProps = { id: Id; name: string; isChosen: boolean; onToggle: Props['onToggle'] };

const Person = memo(({ id, name, isChosen, onToggle }: PersonProps) => (
  <Chip text={name} isChosen={isChosen} onPress={() => onToggle(id)} />
));
