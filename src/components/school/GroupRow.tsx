import type { ComponentProps } from 'react';
import { Image } from 'react-native';
import { contactListImages } from '#/assets/images/contactList';
import { ListRow } from '#/kit';
import { px } from '#/theme';
import { GroupName } from './GroupName';

type Props = Pick<ComponentProps<typeof ListRow>, 'value' | 'valueColor' | 'onPress'> & {
  name: string;
  headCount?: number;
};

/** A class or a department with its number of people. */
export function GroupRow({ name, headCount, ...row }: Props) {
  return (
    <ListRow
      {...row}
      left={<Image source={contactListImages.depFlieIcon} style={{ width: px(28), height: px(28) }} />}
      title={<GroupName name={name} count={headCount} unit="人" />}
    />
  );
}
