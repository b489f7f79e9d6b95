import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { asGuess, notByLink } from '#/utils/links';
import { AlbumScreen } from './album/AlbumScreen';
import { AddThemeScreen } from './classSettings/AddThemeScreen';
import { ClassArchivesSettingScreen } from './classSettings/ClassArchivesSettingScreen';
import { GrowthArchivesLabelScreen } from './classSettings/GrowthArchivesLabelScreen';
import { ArchivesListScreen } from './entry/ArchivesListScreen';
import { BatchExportPdfScreen } from './entry/BatchExportPdfScreen';
import { ParentIndexScreen } from './entry/ParentIndexScreen';
import { TeacherIndexScreen } from './entry/TeacherIndexScreen';
import { EvaluateScreen } from './evaluation/EvaluateScreen';
import { EvaluateTextScreen } from './evaluation/EvaluateTextScreen';
import { ActivityListScreen } from './moments/ActivityListScreen';
import { ActivityImportDetailScreen } from './moments/import/ActivityImportDetailScreen';
import { MomentImportScreen } from './moments/import/MomentImportScreen';
import { MomentImportStatsScreen } from './moments/import/MomentImportStatsScreen';
import { ActivityImageChooseScreen } from './moments/pictures/ActivityImageChooseScreen';
import { ActivityImageListScreen } from './moments/pictures/ActivityImageListScreen';
import { SelectTeacherScreen } from './moments/SelectTeacherScreen';
import { FamilyEditScreen } from './pages/FamilyEditScreen';
import { MyProfileEditScreen } from './pages/MyProfileEditScreen';
import { WordEditScreen } from './pages/WordEditScreen';
import { ContentEditorScreen } from './records/ContentEditorScreen';
import { archivesList, semesterList } from './requests/archives';
import { EvaluationPreview } from './schoolSettings/EvaluationPreview';
import { MySchool } from './schoolSettings/MySchool';
import { MyFamily, MyInfo, MyTeacher, ParentsWords, TeacherWords } from './schoolSettings/PageTitleScreen';
import { SchoolArchivesSettingScreen } from './schoolSettings/SchoolArchivesSettingScreen';

/** A child's album of one semester, which staff and parents fill, and the pages that its class and school share. */
export const GrowthArchivesStack = featureStack({
  title: '成长档案',
  screens: {
    TeacherIndexScreen: {
      screen: () => TeacherIndexScreen,
      prefetch: () => prefetchRequest(semesterList, []),
      byLink: 'bare',
    },
    ParentIndexScreen: {
      screen: () => ParentIndexScreen,
      prefetch: () => prefetchRequest(archivesList, []),
      byLink: 'bare',
    },
    ArchivesListScreen: { screen: () => ArchivesListScreen, parse: { className: notByLink } },
    AlbumScreen: {
      screen: () => AlbumScreen,
      byLink: 'bare',
      options: { headerTransparent: true },
    },
    ContentEditorScreen: { title: '添加记录', screen: () => ContentEditorScreen, byLink: 'bare' },
    ActivityListScreen: { title: '动态', screen: () => ActivityListScreen, byLink: 'never' },
    ActivityImageListScreen: { title: '动态图片', screen: () => ActivityImageListScreen, byLink: 'never' },
    ActivityImageChooseScreen: { title: '选择动态图片', screen: () => ActivityImageChooseScreen, byLink: 'never' },
    EvaluateScreen: { title: '评价表', screen: () => EvaluateScreen, byLink: 'bare' },
    EvaluateTextScreen: { title: '评语库', screen: () => EvaluateTextScreen, byLink: 'bare' },
    ClassArchivesSettingScreen: { title: '档案设置', screen: () => ClassArchivesSettingScreen, byLink: 'bare' },
    AddThemeScreen: { title: '添加主题', screen: () => AddThemeScreen, byLink: 'bare' },
    SchoolArchivesSettingScreen: {
      title: '学校档案设置',
      screen: () => SchoolArchivesSettingScreen,
      byLink: 'bare',
    },
    MyProfileEditScreen: { title: '我的资料', screen: () => MyProfileEditScreen, byLink: 'bare' },
    FamilyEditScreen: { title: '家庭介绍', screen: () => FamilyEditScreen, byLink: 'bare' },
    WordEditScreen: { title: '家长寄语', screen: () => WordEditScreen, byLink: 'bare' },
    MySchool: { title: '', screen: () => MySchool, byLink: 'never' },
    // These screens edit only the title of a page: parents or teachers fill in the page itself.
    MyTeacher: { title: '我的老师', screen: () => MyTeacher, byLink: 'never' },
    MyInfo: { title: '我的资料', screen: () => MyInfo, byLink: 'never' },
    MyFamily: { title: '家庭介绍', screen: () => MyFamily, byLink: 'never' },
    ParentsWords: { title: '家长寄语', screen: () => ParentsWords, byLink: 'never' },
    TeacherWords: { title: '老师寄语', screen: () => TeacherWords, byLink: 'never' },
    EvaluationPreviewScreen: { title: '综合素质评价报告', screen: () => EvaluationPreview, byLink: 'bare' },
    SelectTeacherScreen: { title: '选择老师', screen: () => SelectTeacherScreen, byLink: 'bare' },
    GrowthArchivesLabelScreen: { title: '选择标签', screen: () => GrowthArchivesLabelScreen, byLink: 'bare' },
    MomentImportStatsScreen: { title: '导入成长档案统计', screen: () => MomentImportStatsScreen },
    ActivityImportDetailScreen: {
      title: '导入成长档案详情',
      screen: () => ActivityImportDetailScreen,
      parse: { name: asGuess },
    },
    MomentImportScreen: { title: '导入成长档案', screen: () => MomentImportScreen },
    BatchExportPdfScreen: { title: '批量导出', screen: () => BatchExportPdfScreen, parse: { className: notByLink } },
  },
});
