import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { FormItem, Pressable } from '#/kit';
import { px } from '#/theme';

/** A button that removes the row `name` from a form. */
export const DeleteButton = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Pressable aria-label={`删除${name}`} hitSlop={px(14)} onPress={onPress}>
    <Image source={commonImages.redDeleteIcon} style={styles.icon} />
  </Pressable>
);

/** The last row of a list in a form; a tap adds another row. */
export const AddRow = ({ title, problem, onPress }: { title: string; problem?: string; onPress: () => void }) => (
  <FormItem
    title={title}
    problem={problem}
    left={<Image source={commonImages.blueAddIcon} style={styles.icon} />}
    hasArrow={false}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({ icon: { width: px(20), height: px(20) } });
