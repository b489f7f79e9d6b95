import { useCallback, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { noticeImages } from '#/assets/images/notice';
import { Pressable, Sheet, type SheetHandle, SheetHeader } from '#/kit';
import { type ApprovalFilter, approvalCapabilities } from '#/screens/workflow/requests/listQuery';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { Applicants } from './Applicants';
import { Kinds, Models } from './FilterChoices';
import { TimeSpan } from './TimeSpan';

type Props = {
  /** The lists are narrowed now. */
  isActive: boolean;
  onConfirm: (filter: ApprovalFilter) => void;
  onReset: () => void;
};

/** Narrows the lists of applications. What is chosen stays in the sheet, also when that is closed without "确定". */
export function ApprovalFilterSheet({ isActive, onConfirm, onReset }: Props) {
  const [draft, setDraft] = useState<ApprovalFilter>({});
  const sheet = useRef<SheetHandle>(null);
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
    sheet.current?.close();
  };
  const confirm = () => {
    onConfirm(draft);
    sheet.current?.close();
  };
  return (
    <>
      <Pressable aria-label="筛选" hitSlop={30} onPress={() => sheet.current?.show()} style={styles.button}>
        <Image source={noticeImages.filterIcon} style={[styles.icon, isActive && styles.active]} />
      </Pressable>
      <Sheet ref={sheet} startsAnew>
        <View style={{ height: 500 }}>
          <SheetHeader title="筛选" cancelText="重置" onCancel={reset} onConfirm={confirm} />
          <ScrollView contentContainerStyle={styles.sections}>
            <TimeSpan {...draft} onChange={change} />
            {approvalCapabilities.unifiedLists && <Kinds draft={draft} onChange={change} />}
            <Models draft={draft} onChange={change} />
            <Applicants chosen={draft.createId} onToggle={toggleApplicant} />
          </ScrollView>
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: px(48), height: px(40) },
  icon: { width: px(24), height: px(24) },
  active: { tintColor: themeColors.accentText },
  sections: { gap: px(20), padding: px(16) },
});
