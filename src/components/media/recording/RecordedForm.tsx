import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardScrollView, NoticeBar } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** For a record that is saved, but whose recording isn't (see `isPartlySaved` of `useRecordedCreation`). Disables the fields. */
  notice?: string | false;
  children: ReactNode;
};

/** The fields of a form with a recording. */
export const RecordedForm = ({ notice, children }: Props) => (
  <>
    {notice && <NoticeBar text={notice} />}
    <KeyboardScrollView contentContainerStyle={styles.page}>
      <View style={notice && styles.kept}>{children}</View>
    </KeyboardScrollView>
  </>
);

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  kept: { opacity: 0.5, pointerEvents: 'none' },
});
