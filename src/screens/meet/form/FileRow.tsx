import { Icon, ListRow, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  /** Of the field, where it takes one file. */
  title?: string;
  name: string;
  onOpen: () => void;
  onRemove?: () => void;
};

/** A file of the form: a tap opens it, the cross takes it away. */
export const FileRow = ({ title, name, onOpen, onRemove }: Props) => (
  <ListRow
    title={
      title ?? (
        <Text variant="p1" numberOfLines={1} style={{ flex: 1 }}>
          {name}
        </Text>
      )
    }
    value={title && name}
    right={
      onRemove && (
        <Pressable aria-label={`删除${name}`} hitSlop={14} onPress={onRemove}>
          <Icon name="x" size={px(16)} color={themeColors.gray300} />
        </Pressable>
      )
    }
    hasArrow={false}
    onPress={onOpen}
  />
);
