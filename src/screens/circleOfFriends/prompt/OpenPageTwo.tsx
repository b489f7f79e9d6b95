import { Image, StyleSheet, View } from 'react-native';
import { circleOfFriendsImages } from '#/assets/images/circleOfFriends';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { ScrollView } from '#/kit';
import { unitWidth } from '#/theme';
import { MissingRelatives } from './MissingRelatives';

type Props = { allFriends: readonly number[]; changePage: () => void };

/** For a family that lacks several relatives. */
export function OpenPageTwo({ allFriends, changePage }: Props) {
  useHeaderButton('跳过', changePage);
  return (
    <ScrollView>
      <Image source={circleOfFriendsImages.FriendsAlertBg} style={styles.banner} />
      <View style={styles.card}>
        <Image source={circleOfFriendsImages.FriendsWarningText} style={styles.warning} />
        <MissingRelatives relations={allFriends} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  banner: { width: 750 * unitWidth, height: 700 * unitWidth },
  card: {
    marginTop: -210 * unitWidth,
    marginHorizontal: 24 * unitWidth,
    marginBottom: 24 * unitWidth,
    paddingTop: 30 * unitWidth,
    borderRadius: 24 * unitWidth,
    backgroundColor: '#fff',
  },
  warning: { alignSelf: 'center', width: 530 * unitWidth, height: 260 * unitWidth },
});
