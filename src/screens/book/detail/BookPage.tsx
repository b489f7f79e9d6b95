import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import { WebView } from '#/device/webView';
import { Picture, ScrollView, TabView, Text } from '#/kit';
import type { PictureBook } from '#/screens/book/requests/books';
import { isStaff, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { addressesIn } from '#/utils/address';
import { cleanHtml } from '#/utils/cleanHtml';
import { html } from '#/utils/html';
import { BookHead } from './BookHead';

type Props = {
  book: PictureBook;
  /** The buttons at the bottom of the page, which only staff see. */
  children: ReactNode;
};

export const BookPage = ({ book, children }: Props) => (
  <>
    <BookHead book={book} />
    <View style={styles.band} />
    <TabView
      routes={tabs}
      swipeEnabled={false}
      renderTabBar={(bar) => <TabBarCustom {...bar} />}
      renderScene={({ key }) =>
        key === 'guide' ? (
          <WebView source={{ html: String(guidePage(book.guideContent)) }} />
        ) : (
          <Introduction book={book} />
        )
      }
    />
    {userStore(isStaff) && children}
  </>
);

const tabs = [
  { key: 'introduction', title: '内容介绍' },
  { key: 'guide', title: '精读指导' },
];

const Introduction = ({ book: { summary, summaryImageUrl } }: Pick<Props, 'book'>) => (
  <ScrollView>
    <Text variant="p1" style={styles.summary}>
      {summary || '暂无内容介绍'}
    </Text>
    {[...new Set(addressesIn(summaryImageUrl))].map((address) => (
      <Picture key={address} uri={address} />
    ))}
  </ScrollView>
);

const guidePage = (content?: string) => html`
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
  body { margin: 16px; font: 14px/1.5 sans-serif; overflow-wrap: anywhere }
  img { max-width: 100%; height: auto }
  ::-webkit-scrollbar { display: none }
</style>
${content ? cleanHtml(content) : '这本书暂时没有指导哦！'}`;

const styles = StyleSheet.create({
  band: { height: px(8), backgroundColor: themeColors.gray50 },
  summary: { padding: px(16) },
});
