import { type ImageSourcePropType, View } from 'react-native';
import { Avatar, ListRow } from '#/kit';
import { px } from '#/theme';

type Props = { title: string; uri: string; fallback: ImageSourcePropType; onPress: () => void };

/** Somebody's picture; a tap picks another one. */
export const PictureRow = ({ title, uri, fallback, onPress }: Props) => (
  <ListRow
    title={title}
    right={
      <View style={{ paddingVertical: px(6) }}>
        <Avatar uri={uri} fallback={fallback} />
      </View>
    }
    onPress={onPress}
  />
);
