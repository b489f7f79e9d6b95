import { Avatar, FormItem } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  title: string;
  value?: string;
  /** A small round picture at the end of the row. */
  imageUrl?: string;
  required?: boolean;
  /** What is missing or wrong, in words for the user. */
  problem?: string;
  onPress?: () => void;
  /** The value can't be changed: the row has no arrow and does nothing. */
  disabled?: boolean;
};

/** The row of a form whose value is chosen elsewhere: a date, a class, a picture. */
export const ListItem = ({ title, value, imageUrl, required, problem, onPress, disabled }: Props) => (
  <FormItem
    title={title}
    note={required ? '（必填）' : undefined}
    value={value}
    valueColor={themeColors.gray400}
    problem={problem}
    hasArrow={onPress !== undefined && !disabled}
    onPress={disabled ? undefined : onPress}
  >
    {imageUrl && <Avatar uri={imageUrl} size={px(35)} />}
  </FormItem>
);
