import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardScrollView, NoticeBar } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** Says that the record is saved but its recording isn't (see `useRecordedCreation`). Disables the fields. */
  halfMade?: string | false;
  children: ReactNode;
};

/** The fields of a form with a recording. */
export const RecordedForm = ({ halfMade, children }: Props) => (
  <>
    {halfMade && <NoticeBar text={halfMade} />}
    <KeyboardScrollView contentContainerStyle={styles.page}>
      <View style={halfMade && styles.kept}>{children}</View>
    </KeyboardScrollView>
  </>
);

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  kept: { opacity: 0.5, pointerEvents: 'none' },
});
