import { pickOption } from '#/components/controls/picker/pickOption';
import { FormItem, ListSection, TextItem } from '#/kit';
import { freeRelations } from '#/screens/contactList/fields/relations';
import { AddRow, DeleteButton } from '#/screens/contactList/fields/rowButtons';
import type { ParentDraft } from '#/screens/contactList/requests/parents';
import type { Id } from '#/services/serviceAddresses';
import { relationsFilter } from '#/utils/codeTables';
import { addParentRow } from './parents';

type Props = {
  parentList: ParentDraft[];
  /** The relations that members of the family have already. */
  relationIds?: Id[];
  /** The title of the picker for relations. */
  pickerTitle: string;
  problem?: string;
  /** `problem` is shown at the first relative for whom this returns true, or at the end of the list if there is none. */
  isInvalid: (parent: ParentDraft) => boolean;
  onChange: (edit: (parentList: ParentDraft[]) => ParentDraft[]) => void;
};

/** Form rows for the relatives to add to a child: relation, name and phone number. */
export function AddParentComp({ parentList, relationIds, pickerTitle, problem, isInvalid, onChange }: Props) {
  const invalidIndex = parentList.findIndex(isInvalid);
  const edit = (cid: number, fields: Partial<ParentDraft>) =>
    onChange((before) => before.map((parent) => (parent.cid === cid ? { ...parent, ...fields } : parent)));
  const chooseRelation = async (cid: number) => {
    const relation = await pickOption(pickerTitle, freeRelations(parentList, relationIds));
    if (relation) edit(cid, { relation });
  };

  return (
    <>
      {parentList.map(({ cid, relation, name, mobile }, index) => {
        const heading = `联系人${index + 1}`;
        const remove = () => onChange((before) => before.filter((parent) => parent.cid !== cid));
        return (
          <ListSection key={cid}>
            <FormItem
              title={heading}
              isRequired
              problem={index === invalidIndex ? problem : undefined}
              left={index > 0 && <DeleteButton name={heading} onPress={remove} />}
            />
            <FormItem title="选择与宝贝的关系" value={relationsFilter(relation)} onPress={() => chooseRelation(cid)} />
            <TextItem
              title="姓名"
              value={name}
              onChangeText={(text) => edit(cid, { name: text })}
              placeholder="请填写家长名称"
              maxLength={10}
            />
            <TextItem
              title="手机号"
              value={mobile}
              onChangeText={(text) => edit(cid, { mobile: text })}
              placeholder="请填写家长手机号"
              maxLength={11}
              keyboardType="number-pad"
            />
          </ListSection>
        );
      })}
      <ListSection>
        <AddRow
          title="添加联系人"
          problem={invalidIndex < 0 ? problem : undefined}
          onPress={() => onChange((before) => addParentRow(before, relationIds))}
        />
      </ListSection>
    </>
  );
}
