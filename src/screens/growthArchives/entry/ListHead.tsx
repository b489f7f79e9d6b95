import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { SemesterPicker } from './SemesterPicker';
import type { useSemesters } from './useSemesters';

type Props = {
  semesters: ReturnType<typeof useSemesters>;
  /** The link to the settings that all listed archives share. Leave it out if the user may not change them. */
  settings?: { title: string; open: () => void };
  children: ReactNode;
};

/** The header of a list of archives: the semester, and `children` with the numbers about the archives. */
export const ListHead = ({ semesters, settings, children }: Props) => (
  <View style={styles.head}>
    <View style={styles.line}>
      <SemesterPicker {...semesters} />
      {settings && (
        <Pressable hitSlop={12} onPress={settings.open}>
          <Text variant="p2" color="accentText">
            {settings.title}
          </Text>
        </Pressable>
      )}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  head: { gap: px(16), padding: px(16), borderBottomWidth: px(8), borderColor: themeColors.gray50 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px(12) },
});
