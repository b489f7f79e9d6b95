import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { px } from '#/theme';
import { FieldLabel } from './FieldLabel';
import { ListRow } from './list/ListRow';
import { useRefusedField } from './refusedFields';
import { Text } from './Text';

type Props = Omit<ComponentProps<typeof ListRow>, 'right' | 'title'> & {
  title: string;
  /** What is missing or wrong, in words for the user. */
  problem?: string;
  /** The control. Not needed for a value that is picked elsewhere. */
  children?: ReactNode;
  /** Puts the control under its title, not beside it. */
  isStacked?: boolean;
};

/** One field of a form: a row of a `ListSection` that also says what is wrong with it. */
export function FormItem({ problem, children, isStacked = false, ...row }: Props) {
  const field = useRefusedField(problem);
  return (
    <View ref={field} style={styles.item}>
      <ListRow {...row} right={isStacked ? undefined : children} />
      {isStacked && (
        <View style={styles.below}>
          <FieldLabel value={row.title}>{children}</FieldLabel>
        </View>
      )}
      {problem && (
        <Text
          role="alert"
          variant="p4"
          color="dangerColor"
          textAlign={isStacked ? 'left' : 'right'}
          style={styles.problem}
        >
          {problem}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { backgroundColor: '#fff' },
  below: { paddingHorizontal: px(16), paddingBottom: px(12) },
  problem: { marginTop: -px(6), paddingHorizontal: px(16), paddingBottom: px(8) },
});
