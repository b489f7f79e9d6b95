import type { ComponentProps } from 'react';
import { commonImages } from '#/assets/images/common';
import { Avatar, ListRow, Text } from '#/kit';

type Props = Omit<ComponentProps<typeof ListRow>, 'title' | 'left'> & { person: { name: string; avatar: string } };

/** A child or a colleague in a list. */
export const PersonRow = ({ person: { name, avatar }, ...row }: Props) => (
  <ListRow
    {...row}
    left={<Avatar uri={avatar} fallback={commonImages.teacherHeaderIcon} />}
    title={
      <Text variant="p1" numberOfLines={1} style={{ flexShrink: 1 }}>
        {name}
      </Text>
    }
  />
);
