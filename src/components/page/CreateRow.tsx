import { Icon, ListRow, ListSection, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  title: string;
  /** The list below is on the page itself, not on a card. */
  isPlain?: boolean;
  onPress: () => void;
};

/** A row above a list: a tap creates a new item. */
export function CreateRow({ title, isPlain = false, onPress }: Props) {
  const row = (
    <ListRow
      left={<Icon name="plus-circle" size={px(24)} color={themeColors.accentText} />}
      title={
        <Text variant="p1" color="accentText">
          {title}
        </Text>
      }
      onPress={onPress}
    />
  );
  return isPlain ? row : <ListSection>{row}</ListSection>;
}
