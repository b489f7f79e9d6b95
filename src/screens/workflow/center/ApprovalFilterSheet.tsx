import { type Ref, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView, Sheet, type SheetHandle, SheetHeader } from '#/kit';
import { type ApprovalFilter, approvalCapabilities } from '#/screens/workflow/requests/listQuery';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { Applicants } from './Applicants';
import { Kinds, Models } from './FilterChoices';
import { TimeSpan } from './TimeSpan';

type Props = {
  /** The parent closes the sheet by this ref. */
  ref: Ref<SheetHandle>;
  onConfirm: (filter: ApprovalFilter) => void;
  onReset: () => void;
};

/** The filter of the lists of applications. The sheet keeps the choice, even if it is closed without "确定". */
export function ApprovalFilterSheet({ ref, onConfirm, onReset }: Props) {
  const [draft, setDraft] = useState<ApprovalFilter>({});
  const change = (edit: ApprovalFilter) => setDraft((before) => ({ ...before, ...edit }));
  const toggleApplicant = useCallback(
    (id: Id) =>
      setDraft(({ createId = [], ...others }) => ({
        ...others,
        createId: createId.includes(id) ? createId.filter((one) => one !== id) : [...createId, id],
      })),
    [],
  );

  const reset = () => {
    setDraft({});
    onReset();
  };
  return (
    <Sheet ref={ref} resetsOnOpen>
      <View style={{ height: 500 }}>
        <SheetHeader title="筛选" cancelText="重置" onCancel={reset} onConfirm={() => onConfirm(draft)} />
        <ScrollView contentContainerStyle={styles.sections}>
          <TimeSpan {...draft} onChange={change} />
          {approvalCapabilities.unifiedLists && <Kinds draft={draft} onChange={change} />}
          <Models draft={draft} onChange={change} />
          <Applicants chosen={draft.createId} onToggle={toggleApplicant} />
        </ScrollView>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sections: { gap: px(20), padding: px(16) },
});
