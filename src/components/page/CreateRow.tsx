import { Icon, ListRow, ListSection, Text } from '#/kit';
import { px, themeColors } from '#/theme';

/** Stands above a list of what there is, and begins something new. */
export const CreateRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <ListSection>
    <ListRow
      left={<Icon name="plus-circle" size={px(24)} color={themeColors.accentText} />}
      title={
        <Text variant="p1" color="accentText">
          {title}
        </Text>
      }
      onPress={onPress}
    />
  </ListSection>
);
