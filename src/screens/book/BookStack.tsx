/*
 * Registers the screens of the library under the names that `navigate` uses, such as
 * `BookDetailScreen` in the book lists. Each entry gives a title and a screen; some add header
 * options, a request to start early, or `parse` functions for single parameters. Renaming a key
 * therefore means changing the calls that navigate to it as well.
 */
import { featureStack, headerTitleStyle } from '#/components/navigation/featureStack';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { prefetchRequest } from '#/components/requests/useRequest';
import { asGuess, notByLink } from '#/utils/links';
import { BookDetailScreen } from './detail/BookDetailScreen';
import { BookCreateScreen } from './form/BookCreateScreen';
import { CustomHeader } from './home/CustomHeader';
import { ParentsIndexScreen } from './home/ParentsIndexScreen';
import { TeacherIndexScreen } from './home/TeacherIndexScreen';
import { BookListByStudentScreen } from './lending/BookListByStudentScreen';
import { BorrowScreen } from './lending/BorrowScreen';
import { StudentListByBookScreen } from './lending/StudentListByBookScreen';
import { AudioPlayer } from './media/AudioPlayer';
import { BookListByMediaTypeScreen } from './media/BookListByMediaTypeScreen';
import { ImportBook } from './packages/ImportBook';
import { RecordListByBookScreen } from './records/RecordListByBookScreen';
import { RecordListByStudentScreen } from './records/RecordListByStudentScreen';
import { homeData } from './requests/books';
import { BookScanScreen } from './scan/BookScanScreen';
import { BookListByCategoryScreen } from './shelves/BookListByCategoryScreen';
import { BookStoreScreen } from './shelves/BookStoreScreen';

/**
 * Shared by the two home screens, for teachers and for parents, so both start the same request
 * without arguments.
 */
const prefetchHome = () => prefetchRequest(homeData, []);

/** The school's library of picture books: the books, who has borrowed them, and their audio and video. */
export const BookStack = featureStack({
  screens: {
    TeacherIndexScreen: {
      title: '',
      // The title is empty because `CustomHeader` is drawn in its place through `headerTitle`.
      screen: () => TeacherIndexScreen,
      prefetch: prefetchHome,
      options: { headerTitle: () => <CustomHeader /> },
    },
    ParentsIndexScreen: { title: '绘本馆', screen: () => ParentsIndexScreen, prefetch: prefetchHome },
    BookScanScreen: {
      title: '扫描图书',
      // The header is transparent and lies over the screen's content, hence the white title.
      screen: () => BookScanScreen,
      parse: { studentName: notByLink },
      options: {
        headerTransparent: true,
        headerTitleStyle: headerTitleStyle('#fff'),
        // The light variant goes with the white title.
        headerLeft: () => <HeadLeft type="light" />,
      },
    },
    BookCreateScreen: { title: '添加图书', screen: () => BookCreateScreen, parse: { isEdit: Number } },
    BookStoreScreen: { title: '图书库', screen: () => BookStoreScreen },
    BookListByMediaTypeScreen: {
      title: '绘本音视频',
      // `Number` turns a text such as "2" into the number 2, so that comparisons with `===`
      // against numbers work.
      screen: () => BookListByMediaTypeScreen,
      parse: { type: Number },
    },
    BookDetailScreen: {
      title: '图书详情',
      // One screen serves three purposes: the parameter `type` selects lending or taking back, and
      // any other value, or none, shows the plain page of the book.
      screen: () => BookDetailScreen,
      parse: { studentName: notByLink }, // a link might name another child
    },
    RecordListByStudentScreen: { title: '借阅记录', screen: () => RecordListByStudentScreen },
    RecordListByBookScreen: { title: '借阅记录', screen: () => RecordListByBookScreen },
    BookListByStudentScreen: {
      title: '借阅记录',
      // `studentName` goes through `asGuess` here, unlike on the scan and detail screens, which
      // use `notByLink` for it.
      screen: () => BookListByStudentScreen,
      parse: { borrowStatus: Number, studentName: asGuess },
    },
    StudentListByBookScreen: {
      title: '借阅学生',
      // The name, author and picture of the book share one rule, while the status is converted to
      // a number.
      screen: () => StudentListByBookScreen,
      parse: { borrowStatus: Number, bookName: notByLink, bookAuthor: notByLink, bookImg: notByLink },
    },
    BorrowScreen: { title: '发放图书', screen: () => BorrowScreen },
    BookListByCategoryScreen: {
      title: '分类列表',
      // The `title` inside `parse` is a parameter of the route, separate from the header's title
      // above it.
      screen: () => BookListByCategoryScreen,
      parse: { title: notByLink, selectedAge: notByLink },
    },
    ImportBook: { title: '栖果图书库', screen: () => ImportBook },
    AudioPlayer: { title: '音频播放', screen: () => AudioPlayer },
  },
});
