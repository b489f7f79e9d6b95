import { StyleSheet } from 'react-native';
import { attendanceImages } from '#/assets/images/attendance';
import { alert, Text, type TextProps } from '#/kit';
import { px } from '#/theme';
import { useHeaderButton } from './useHeaderButton';

/** A question mark at the right of the screen's header, which explains what the screen is for. */
export const useHelpButton = (title: string, text: TextProps['children']) =>
  useHeaderButton(
    title,
    () => {
      const content = (
        <Text variant="p2" color="gray400" style={styles.text}>
          {text}
        </Text>
      );
      alert({ title, content, actions: [{ text: '知道了' }] });
    },
    { icon: attendanceImages.questionMark },
  );

const styles = StyleSheet.create({ text: { alignSelf: 'stretch', lineHeight: px(22) } });
