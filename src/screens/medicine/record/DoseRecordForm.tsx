import { FormItem, ListSection, TextArea } from '#/kit';
import { DosePictures } from '#/screens/medicine/DosePictures';
import { DoseTime } from '#/screens/medicine/DoseTime';
import type { useDoseRecord } from './useDoseRecord';

type Props = Pick<ReturnType<typeof useDoseRecord>, 'form' | 'change' | 'setIsUploading'> & {
  /** Only for a single dose: several doses can't share pictures. */
  hasPictures?: boolean;
};

/** The form in which staff record that a medicine was given. The button that sends it is on the page. */
export const DoseRecordForm = ({ form, change, setIsUploading, hasPictures }: Props) => (
  <ListSection title="服药记录">
    <DoseTime value={form.doseTime} placeholder="选择时间" onChange={(doseTime) => change({ doseTime })} />
    <FormItem title="服药反馈：" isStacked>
      <TextArea
        boxed
        value={form.remark}
        onChangeText={(remark) => change({ remark })}
        placeholder="请填写服药情况，如孩子服药反应（选填）"
        maxLength={200}
      />
    </FormItem>
    {hasPictures && (
      <DosePictures
        images={form.imageList}
        onChange={(imageList) => change({ imageList })}
        onUploading={setIsUploading}
        hint="服药图片（最多4张）"
      />
    )}
  </ListSection>
);
