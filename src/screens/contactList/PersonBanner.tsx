import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Avatar, BackgroundPicture, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  background: ImageSourcePropType;
  /** Shown if there is no `avatar`. */
  picture: ImageSourcePropType;
  avatar?: string;
  name: string;
  /** How the person is addressed, such as "老师". */
  title?: string;
};

/** The head of a person's page. */
export function PersonBanner({ background, picture, avatar, name, title }: Props) {
  return (
    <View style={styles.banner}>
      <BackgroundPicture source={background} resizeMode="cover" />
      <Avatar uri={avatar} fallback={picture} size={px(72)} />
      <Text role="heading" variant="h1" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {Boolean(title) && (
        <Text variant="p2" numberOfLines={1} style={styles.name}>
          {title}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { height: px(180), alignItems: 'center', justifyContent: 'center', gap: px(8), paddingHorizontal: px(24) },
  name: { color: themeColors.white },
});
