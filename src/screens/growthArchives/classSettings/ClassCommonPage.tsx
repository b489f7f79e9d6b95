import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Segments } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { ClassTemplate } from './ClassTemplate';
import { classPages } from './classPages';
import { useClassPageForm } from './useClassPageForm';

type Props = {
  semesterId: Id;
  deptId: Id;
  /** 0 photo wall, 1 group photo, 2 the teachers' film. */
  initialSubTab?: number;
};

/** The pages that the albums of a class have in its last semester. */
export function ClassCommonPage({ initialSubTab = 0, ...ofClass }: Props) {
  const [shown, setShown] = useState(initialSubTab);
  // What is changed on one page stays while another one is looked at.
  const forms = [
    useClassPageForm(classPages[0], ofClass),
    useClassPageForm(classPages[1], ofClass),
    useClassPageForm(classPages[2], ofClass),
  ] as const;
  useUnsavedChanges(
    forms.some(({ isChanged }) => isChanged),
    '毕业季页面尚未保存',
  );
  const form = forms[shown] ?? forms[0];
  return (
    <>
      <Segments
        options={classPages.map(({ label }, value) => ({ label, value }))}
        value={shown}
        onChange={setShown}
        style={styles.pages}
      />
      <ClassTemplate key={shown} form={form} classId={ofClass.deptId} />
    </>
  );
}

const styles = StyleSheet.create({ pages: { margin: px(16), marginBottom: px(4) } });
