import type { Screen } from '#/components/navigation/featureStack';
import { CalendarPage } from './CalendarPage';
import { ChoicesPage } from './ChoicesPage';
import { DialogsPage } from './DialogsPage';
import { DisplayPage } from './DisplayPage';
import { DocumentsPage } from './DocumentsPage';
import { FeedAdPage } from './FeedAdPage';
import { FilesPage } from './FilesPage';
import { FormPage } from './FormPage';
import { HomePage } from './HomePage';
import { InputsPage } from './InputsPage';
import { LettersPage } from './LettersPage';
import { ListsPage } from './ListsPage';
import { OffersPage } from './OffersPage';
import { OverlaysPage } from './OverlaysPage';
import { PagesPage } from './PagesPage';
import { PhotoPickerPage } from './PhotoPickerPage';
import { PickersPage } from './PickersPage';
import { PicturesPage } from './PicturesPage';
import { ScannerPage } from './ScannerPage';
import { SelectionsPage } from './SelectionsPage';
import { SortingPage } from './SortingPage';
import { TabsPage } from './TabsPage';
import { UploadPage } from './UploadPage';
import { WidgetsPage } from './WidgetsPage';

/** Every page of the gallery by its route: `ExampleStack?initialRoute=PagesPage` opens it. */
export const pages = {
  ListsPage: { title: '列表', screen: () => ListsPage },
  LettersPage: { title: '字母列表', screen: () => LettersPage },
  DisplayPage: { title: '展示', screen: () => DisplayPage },
  TabsPage: { title: '标签页', screen: () => TabsPage },
  HomePage: { title: '底部标签', screen: () => HomePage },
  CalendarPage: { title: '日历', screen: () => CalendarPage },
  InputsPage: { title: '输入', screen: () => InputsPage },
  ChoicesPage: { title: '选择', screen: () => ChoicesPage },
  FormPage: { title: '表单', screen: () => FormPage },
  DialogsPage: { title: '对话框', screen: () => DialogsPage },
  OverlaysPage: { title: '弹层', screen: () => OverlaysPage, parse: { level: Number } },
  PickersPage: { title: '选择器', screen: () => PickersPage },
  SelectionsPage: { title: '选人选地址', screen: () => SelectionsPage },
  SortingPage: { title: '排序', screen: () => SortingPage },
  PicturesPage: { title: '图片', screen: () => PicturesPage },
  FilesPage: { title: '文件', screen: () => FilesPage },
  DocumentsPage: { title: '打印和分享', screen: () => DocumentsPage },
  PhotoPickerPage: { title: '选择照片', screen: () => PhotoPickerPage },
  ScannerPage: { title: '扫码', screen: () => ScannerPage },
  WidgetsPage: { title: '小部件', screen: () => WidgetsPage },
  OffersPage: { title: '购买', screen: () => OffersPage },
  UploadPage: { title: '上传', screen: () => UploadPage },
  FeedAdPage: { title: '广告', screen: () => FeedAdPage },
  PagesPage: { title: '公共页面', screen: () => PagesPage },
} satisfies Record<string, Screen & { title: string }>;
