import { useNavigation } from '@react-navigation/native';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { bookImages } from '#/assets/images/book';
import type { Navigation } from '#/components/navigation/routes';
import { Pressable, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';

/** The main buttons of the library. Only staff can lend books. */
export function FeatureList() {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const canLend = userStore(isStaff);
  return (
    <View style={styles.row}>
      <Feature
        name="借阅记录"
        picture={bookImages.bookIndexFeaturnIcon1}
        event="library_borrowing"
        onPress={() => navigate('RecordListByBookScreen')}
      />
      <Feature
        name="图书库"
        picture={bookImages.bookIndexFeaturnIcon2}
        event="library_book"
        onPress={() => navigate('BookStoreScreen')}
      />
      {canLend && (
        <Feature
          name="扫码发书"
          picture={bookImages.scanCodeGrant}
          event="library_scan"
          onPress={() => navigate('BorrowScreen')}
        />
      )}
    </View>
  );
}

type Props = { name: string; picture: ImageSourcePropType; event: string; onPress: () => void };

const Feature = ({ name, picture, event, onPress }: Props) => (
  <Pressable
    style={styles.feature}
    onPress={() => {
      onPress();
      Analytics.track(event);
    }}
  >
    <Image source={picture} style={styles.picture} />
    <Text variant="p2">{name}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: px(16) },
  feature: { flex: 1, alignItems: 'center', gap: px(8) },
  picture: { width: px(52), height: px(52) },
});
