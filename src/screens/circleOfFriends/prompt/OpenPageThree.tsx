import { Image, StyleSheet, View } from 'react-native';
import { circleOfFriendsImages } from '#/assets/images/circleOfFriends';
import { commonImages } from '#/assets/images/common';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Avatar, BackgroundPicture, ScrollView } from '#/kit';
import { unitWidth } from '#/theme';
import { MissingRelatives } from './MissingRelatives';

type Props = {
  allFriends: readonly number[];
  /** The child's picture. */
  avatar: string;
  changePage: () => void;
};

/** For a family that lacks one or two relatives. */
export function OpenPageThree({ allFriends, avatar, changePage }: Props) {
  useHeaderButton('跳过', changePage);
  return (
    <ScrollView>
      <Image source={circleOfFriendsImages.FriendsAlertBg} style={styles.banner} />
      <View style={styles.headline}>
        <BackgroundPicture source={circleOfFriendsImages.FriendsTopText} />
        <Avatar uri={avatar} fallback={commonImages.babyHeaderIcon} size={150 * unitWidth} />
      </View>
      <View style={styles.card}>
        <MissingRelatives relations={allFriends} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  banner: { width: 750 * unitWidth, height: 700 * unitWidth },
  headline: {
    justifyContent: 'center',
    width: 725 * unitWidth,
    height: 211 * unitWidth,
    marginTop: -140 * unitWidth,
    marginLeft: 12 * unitWidth,
    paddingLeft: 36 * unitWidth,
  },
  card: { margin: 24 * unitWidth, borderRadius: 24 * unitWidth, backgroundColor: '#fff' },
});
