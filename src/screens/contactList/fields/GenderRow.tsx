import type { ComponentProps } from 'react';
import { pickOption } from '#/components/controls/picker/pickOption';
import { FormItem } from '#/kit';
import { filterGender } from '#/utils/codeTables';
import { genderArray } from '#/utils/optionTables';

type Props = Pick<ComponentProps<typeof FormItem>, 'isRequired' | 'problem'> & {
  /** 0: unknown. */
  gender?: number;
  onChange: (gender: number) => void;
};

/** A person's gender; a tap opens a picker. */
export function GenderRow({ gender, onChange, ...item }: Props) {
  const choose = async () => {
    const chosen = await pickOption('选择性别', genderArray, gender);
    if (chosen) onChange(chosen);
  };
  return <FormItem {...item} title="性别" value={filterGender(gender ?? 0)} onPress={choose} />;
}
