import { actionSheet, ListRow } from '#/kit';
import { genderFilter } from '#/utils/codeTables';

type Props = { gender: number; onChange: (gender: number) => void };

export function ApplicantGender({ gender, onChange }: Props) {
  const choose = () =>
    actionSheet({ entries: [1, 2].map((code) => ({ text: genderFilter(code), onPress: () => onChange(code) })) });
  return <ListRow title="性别" value={genderFilter(gender)} onPress={choose} />;
}
