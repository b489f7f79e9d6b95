import { Icon, ListRow, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = { name: string; onOpen: () => void; onRemove: () => void };

/** A file of the form: a tap opens it, the cross takes it away. */
export const FileRow = ({ name, onOpen, onRemove }: Props) => (
  <ListRow
    title={
      <Text variant="p1" numberOfLines={1} style={{ flex: 1 }}>
        {name}
      </Text>
    }
    right={
      <Pressable aria-label={`删除${name}`} hitSlop={14} onPress={onRemove}>
        <Icon name="x-circle-fill" size={px(18)} color={themeColors.gray200} />
      </Pressable>
    }
    onPress={onOpen}
  />
);
