import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, ScrollView } from '#/kit';
import { GroupingList } from '#/screens/book/GroupingList';
import { homeData } from '#/screens/book/requests/books';
import { px, themeColors } from '#/theme';
import { FeatureList } from './FeatureList';

/** The library's home screen: the main buttons, and some books of each group. */
export function LibraryHome() {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const home = useRequest(homeData, []);
  return (
    <Container>
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        <FeatureList />
        <View style={styles.band} />
        <View style={{ flex: 1 }}>
          <Loaded request={home}>
            {({ audioItems, videoItems, bookItems }) =>
              bookItems?.length ? (
                <>
                  <GroupingList
                    title="绘本音频"
                    dataSource={audioItems}
                    onMore={() => navigate('BookListByMediaTypeScreen', { type: 1 })}
                  />
                  <GroupingList
                    title="绘本视频"
                    dataSource={videoItems}
                    onMore={() => navigate('BookListByMediaTypeScreen', { type: 2 })}
                  />
                  <GroupingList title="图书库" dataSource={bookItems} onMore={() => navigate('BookStoreScreen')} />
                </>
              ) : (
                <Empty emptyText="没有相关图书" />
              )
            }
          </Loaded>
        </View>
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({ band: { height: px(8), backgroundColor: themeColors.gray50 } });
