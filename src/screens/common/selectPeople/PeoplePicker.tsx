import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { useStore } from 'zustand';
import { commonImages } from '#/assets/images/common';
import { useConfirmButton } from '#/components/navigation/useHeaderButton';
import type { RequestState } from '#/components/requests/useRequest';
import { CheckRow } from '#/screens/common/picker/CheckRow';
import { SelectedTagBox } from '#/screens/common/picker/SelectedTagBox';
import type { Id } from '#/services/serviceAddresses';
import { PeopleList } from './PeopleList';
import { allToggled, choiceOf, createChoice, toggled, without } from './peopleChoice';
import { convertToSectionData, type PickerPerson } from './peopleSections';

type Props = {
  /** Missing until the answer has come. */
  people: readonly PickerPerson[] | undefined;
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
export function PeoplePicker({ people, request, chosenIds, alone, allTitle, children, onConfirm }: Props) {
  const sections = useMemo(() => convertToSectionData(people ?? []), [people]);

  // The list may be one kept from earlier, without somebody who is new: until the user changes the choice, it opens anew
  // with each newer answer.
  const [opened, setOpened] = useState(() => ({ people, choice: createChoice(people ?? [], chosenIds) }));
  const { choice } = opened;
  if (people && people !== opened.people && choice.getState() === choice.getInitialState())
    setOpened({ people, choice: createChoice(people, chosenIds) });
  const chosen = useStore(choice, (now) => now.people);

  const press = useCallback(
    (person: PickerPerson) => choice.setState((now) => (alone ? choiceOf([person]) : toggled(now, person))),
    [choice, alone],
  );
  const remove = useCallback((person: PickerPerson) => choice.setState((now) => without(now, person)), [choice]);

  const confirm = () => onConfirm(chosen.map((person) => ({ ...person, isChecked: true })));
  // Before the list has been read, the caller would lose the people whom it has.
  useConfirmButton(`确定(${chosen.length})`, confirm, { disabled: !people });

  return (
    <>
      <SelectedTagBox items={chosen} onRemove={remove} />
      {children}
      {allTitle && sections.length > 0 && (
        <CheckRow
          title={allTitle}
          picture={commonImages.babyHeaderIcon}
          isChecked={chosen.length === people?.length}
          onPress={() => choice.setState((now) => allToggled(now, sections))}
        />
      )}
      <PeopleList request={request} sections={sections} choice={choice} onPress={press} />
    </>
  );
}
