import { actionSheet, ListRow, TextItem } from '#/kit';
import { genderFilter } from '#/utils/codeTables';
import type { ReviewForm } from './reviewForm';

type Props = {
  form: ReviewForm;
  change: (edit: Partial<ReviewForm>) => void;
  /** What is wrong with the name. */
  problem?: string;
};

/** What staff and children have in common. */
export function PersonFields({ form, change, problem }: Props) {
  const chooseGender = () =>
    actionSheet({
      entries: [1, 2].map((gender) => ({ text: genderFilter(gender), onPress: () => change({ gender }) })),
    });
  return (
    <>
      <TextItem
        title="姓名"
        problem={problem}
        value={form.name}
        onChangeText={(name) => change({ name })}
        placeholder="请填写姓名"
        maxLength={15}
      />
      <ListRow title="性别" value={genderFilter(form.gender)} onPress={chooseGender} />
    </>
  );
}
