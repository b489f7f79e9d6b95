import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { useStore } from 'zustand';
import { commonImages } from '#/assets/images/common';
import { CheckRow } from '#/components/choosing/CheckRow';
import { SelectedTagBox } from '#/components/choosing/SelectedTagBox';
import { createTicks, dropTicks } from '#/components/choosing/ticks';
import { useConfirmButton } from '#/components/navigation/useHeaderButton';
import type { RequestState } from '#/components/requests/useRequest';
import type { Id } from '#/services/serviceAddresses';
import { PeopleList } from './PeopleList';
import { convertToSectionData, type PickerPerson } from './peopleSections';

type Props = {
  /** undefined until the list has loaded. */
  people?: readonly PickerPerson[];
  request: RequestState<unknown>;
  /** The people who are ticked when the list opens. */
  chosenIds: readonly Id[];
  /** One person only. */
  alone?: boolean;
  /** The title of the row that chooses everybody; without it there is no such row. */
  allTitle?: string;
  /** Rendered between the chosen people and the list. */
  children?: ReactNode;
  onConfirm: (chosen: PickerPerson[]) => void;
};

/** Lets the user choose people from a list. Confirming passes them to `onConfirm` and closes the screen. */
export function PeoplePicker({ people = nobody, request, chosenIds, alone, allTitle, children, onConfirm }: Props) {
  const sections = useMemo(() => convertToSectionData(people), [people]);
  const byId = useMemo(() => new Map(people.map((person) => [String(person.id), person])), [people]);

  // The newest choice comes first. The caller's people are ticked when the list has loaded.
  const [ticks, setTicks] = useState(noTicks);
  if (ticks === noTicks && people !== nobody) setTicks(firstTicks(people, chosenIds));
  const { ids } = useStore(ticks);
  const chosen = useMemo(() => [...ids].reverse().flatMap((id) => byId.get(String(id)) ?? []), [ids, byId]);

  const remove = useCallback(({ id }: PickerPerson) => dropTicks(ticks, [String(id)]), [ticks]);
  const isAll = chosen.length === people.length;
  const toggleAll = () => {
    const everybody = sections.flatMap(({ data }) => [...data].reverse());
    ticks.setState({ ids: new Set(isAll ? [] : everybody.map(({ id }) => String(id))) });
  };

  const confirm = () => onConfirm(chosen.map((person) => ({ ...person, isChecked: true })));
  // Disabled until the list has loaded: otherwise confirming would clear the caller's people.
  useConfirmButton(`确定(${chosen.length})`, confirm, { disabled: people === nobody });

  return (
    <>
      <SelectedTagBox items={chosen} onRemove={remove} />
      {children}
      {allTitle && sections.length > 0 && (
        <CheckRow title={allTitle} picture={commonImages.babyHeaderIcon} isChecked={isAll} onPress={toggleAll} />
      )}
      <PeopleList request={request} sections={sections} ticks={ticks} alone={alone} />
    </>
  );
}

// The values of `people` and `ticks` until the list has loaded.
const nobody: readonly PickerPerson[] = [];
const noTicks = createTicks();

/** The first person in the list counts as the newest choice. People who aren't in the list count once it contains them. */
function firstTicks(people: readonly PickerPerson[], chosenIds: readonly Id[]) {
  const ids = new Set(chosenIds.map(String));
  const listed = people.map(({ id }) => String(id)).filter((id) => ids.has(id));
  return createTicks([...listed.reverse(), ...ids]);
}
