import type { Screen } from '../../../components/featureStack';
import { PagesPage } from '../PagesPage';
import { UploadPage } from '../UploadPage';
import { CalendarPage } from './CalendarPage';
import { ChoicesPage } from './ChoicesPage';
import { DialogsPage } from './DialogsPage';
import { DisplayPage } from './DisplayPage';
import { FormPage } from './FormPage';
import { InputsPage } from './InputsPage';
import { ListsPage } from './ListsPage';
import { OverlaysPage } from './OverlaysPage';
import { PickersPage } from './PickersPage';
import { TabsPage } from './TabsPage';
import { WidgetsPage } from './WidgetsPage';

/** Every page of the gallery by its route: `ExampleStack?initialRoute=PagesPage` opens it. */
export const pages: Record<string, Screen & { title: string }> = {
  CalendarPage: { title: '日历', screen: () => CalendarPage },
  DisplayPage: { title: '展示', screen: () => DisplayPage },
  ListsPage: { title: '列表', screen: () => ListsPage },
  TabsPage: { title: '标签页', screen: () => TabsPage },
  WidgetsPage: { title: '小部件', screen: () => WidgetsPage },
  OverlaysPage: { title: '弹层', screen: () => OverlaysPage },
  DialogsPage: { title: '对话框', screen: () => DialogsPage },
  PickersPage: { title: '选择器', screen: () => PickersPage },
  UploadPage: { title: '上传', screen: () => UploadPage },
  PagesPage: { title: '公共页面', screen: () => PagesPage },
  ChoicesPage: { title: '选择', screen: () => ChoicesPage },
  FormPage: { title: '表单', screen: () => FormPage },
  InputsPage: { title: '输入', screen: () => InputsPage },
};
