import { memo } from 'react';
import { useStore } from 'zustand';
import { commonImages } from '#/assets/images/common';
import { LETTERS_WIDTH } from '#/components/letters/LetterIndex';
import { CheckRow } from '#/screens/common/picker/CheckRow';
import type { PeopleChoiceStore } from './peopleChoice';
import type { PickerPerson } from './peopleSections';

type Props = { person: PickerPerson; choice: PeopleChoiceStore; onPress: (person: PickerPerson) => void };

export const PersonCheckItem = memo(function PersonCheckItem({ person, choice, onPress }: Props) {
  const isChecked = useStore(choice, ({ ids }) => ids.has(person.id));
  return (
    <CheckRow
      title={person.name}
      picture={commonImages.babyHeaderIcon}
      isChecked={isChecked}
      onPress={() => onPress(person)}
      style={besideLetters}
    />
  );
});

const besideLetters = { paddingRight: LETTERS_WIDTH };
