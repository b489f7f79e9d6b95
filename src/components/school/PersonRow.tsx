import type { ComponentProps } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Avatar, ListRow, Text } from '#/kit';

type Props = Omit<ComponentProps<typeof ListRow>, 'title' | 'left'> & {
  person: { name: string; avatar: string };
  /** Shown for a person without a picture. */
  fallback?: ImageSourcePropType;
};

/** A child, a relative or a colleague in a list. */
export const PersonRow = ({ person: { name, avatar }, fallback = commonImages.teacherHeaderIcon, ...row }: Props) => (
  <ListRow
    {...row}
    left={<Avatar uri={avatar} fallback={fallback} />}
    title={
      <Text variant="p1" numberOfLines={1} style={{ flexShrink: 1 }}>
        {name}
      </Text>
    }
  />
);
