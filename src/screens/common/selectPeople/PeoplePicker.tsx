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
  /** Missing until the answer has come. */
  people?: readonly PickerPerson[];
  request: RequestState<unknown>;
  /** Those who are chosen when the list opens. */
  chosenIds: readonly Id[];
  /** One person only. */
  alone?: boolean;
  /** Names the row that chooses everybody. */
  allTitle?: string;
  /** Stands between the chosen people and the list. */
  children?: ReactNode;
  onConfirm: (chosen: PickerPerson[]) => void;
};

/** Chooses people of one list and closes the screen with them. */
export function PeoplePicker({ people = nobody, request, chosenIds, alone, allTitle, children, onConfirm }: Props) {
  const sections = useMemo(() => convertToSectionData(people), [people]);
  const byId = useMemo(() => new Map(people.map((person) => [String(person.id), person])), [people]);

  // The newest choice comes first. Who is ticked and not listed counts as soon as the list knows them.
  const [ticks] = useState(() => createTicks([...chosenIds].reverse().map(String)));
  const { ids } = useStore(ticks);
  const chosen = useMemo(() => [...ids].reverse().flatMap((id) => byId.get(String(id)) ?? []), [ids, byId]);

  const remove = useCallback(({ id }: PickerPerson) => dropTicks(ticks, [String(id)]), [ticks]);
  const isAll = chosen.length === people.length;
  const toggleAll = () => {
    const everybody = sections.flatMap(({ data }) => [...data].reverse());
    ticks.setState({ ids: new Set(isAll ? [] : everybody.map(({ id }) => String(id))) });
  };

  const confirm = () => onConfirm(chosen.map((person) => ({ ...person, isChecked: true })));
  // Before the list has been read, the caller would lose the people whom it has.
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

/** While the list isn't known. */
const nobody: readonly PickerPerson[] = [];
