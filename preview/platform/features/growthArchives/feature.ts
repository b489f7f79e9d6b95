/*
 * Joins the parts of the growth archives into the one `Feature` object that the platform takes.
 * The route lists come from the album, evaluation, export, moment and settings modules, and the
 * open pages from the site modules; this code adds the links on the home page and the ways to
 * reach each screen. The handlers of the open pages just pass on the world and, where needed, the
 * query. Several values here have to agree with data and names made elsewhere, such as the seeded
 * classes and the semester names.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import { route } from '../../core/router.ts';
import type { Feature } from '../../feature.ts';
import { archiveRecordRoutes } from './album/archiveRecords.ts';
import { archiveRoutes } from './archives.ts';
import { evaluationRoutes } from './evaluation/evaluation.ts';
import { acceptBatch, archiveExportRoutes } from './exports.ts';
import { momentImportRoutes } from './moments/momentImport.ts';
import { archiveMomentRoutes } from './moments/moments.ts';
import { classPageRoutes } from './settings/classPages.ts';
import { schoolPageRoutes } from './settings/schoolPages.ts';
import { themeRoutes } from './settings/themes.ts';
import { albumPage } from './site/album.ts';
import { pageEditPage, templatePage } from './site/composer.ts';
import { operationGuide, productGuide } from './site/guides.ts';

/**
 * In `walk`, a screen has a role, parameters, or another screen of this stack to start `from` with
 * the labels to follow. These chains depend on each other: `EvaluateTextScreen` goes through
 * `EvaluateScreen` and `AlbumScreen` back to `ArchivesListScreen` of class 101, so renaming a
 * label on the way breaks all screens after it. 李沐辰2026年秋 is the album name that the
 * `archivesList` route puts together, and moment 101006 is number 6 of class 101, one of the two
 * that the seeds import. The PDF export prints the `/album` page, so that path must match the one
 * in `makePdf`.
 */
export const growthArchives: Feature = {
  home: [
    { title: '成长档案', icon: 'seedling', link: stackLink('GrowthArchivesStack'), for: 'teacher' },
    { title: '成长档案', icon: 'seedling', link: stackLink('GrowthArchivesStack', 'ParentIndexScreen'), for: 'parent' },
  ],
  walk: {
    GrowthArchivesStack: {
      TeacherIndexScreen: { as: 'principal' },
      SchoolArchivesSettingScreen: { from: 'TeacherIndexScreen', steps: ['学校档案设置'] },
      MySchool: { from: 'SchoolArchivesSettingScreen', steps: ['我的学校'] },
      MyTeacher: { from: 'SchoolArchivesSettingScreen', steps: ['我的老师'] },
      MyInfo: { from: 'SchoolArchivesSettingScreen', steps: ['我的资料'] },
      MyFamily: { from: 'SchoolArchivesSettingScreen', steps: ['家庭介绍'] },
      ParentsWords: { from: 'SchoolArchivesSettingScreen', steps: ['家长寄语'] },
      TeacherWords: { from: 'SchoolArchivesSettingScreen', steps: ['老师寄语'] },
      EvaluationPreviewScreen: { from: 'SchoolArchivesSettingScreen', steps: ['综合素质评价报告'] },

      ArchivesListScreen: { params: { schDeptId: 101 } },
      BatchExportPdfScreen: { params: { schDeptId: 101 } },
      ClassArchivesSettingScreen: { from: 'ArchivesListScreen', steps: ['班级档案设置'] },
      AddThemeScreen: { from: 'ClassArchivesSettingScreen', steps: ['添加主题'] },
      GrowthArchivesLabelScreen: { from: 'AddThemeScreen', steps: ['添加标签'] },

      AlbumScreen: { from: 'ArchivesListScreen', steps: ['李沐辰'] },
      ContentEditorScreen: { from: 'AlbumScreen', steps: ['添加记录', '直接记录'] },
      ActivityListScreen: { from: 'AlbumScreen', steps: ['添加记录', '从动态导入'] },
      ActivityImageListScreen: { from: 'ActivityListScreen', steps: ['全部动态', '查看全部图片'] },
      ActivityImageChooseScreen: {
        from: 'ActivityListScreen',
        steps: ['放入成长档案', '选择图片1', '返回', '选择动态图片'],
      },
      SelectTeacherScreen: { from: 'ActivityListScreen', steps: ['筛选', '发布人'] },
      EvaluateScreen: { from: 'AlbumScreen', steps: ['评价报告'] },
      EvaluateTextScreen: { from: 'EvaluateScreen', steps: ['从评语库选择'] },

      ParentIndexScreen: { as: 'parent' },
      MyProfileEditScreen: { from: 'ParentIndexScreen', steps: ['李沐辰2026年秋', '目录', '我的资料', '修改'] },
      FamilyEditScreen: { from: 'ParentIndexScreen', steps: ['李沐辰2026年秋', '目录', '家庭介绍', '修改'] },
      WordEditScreen: { from: 'ParentIndexScreen', steps: ['李沐辰2026年秋', '目录', '家长寄语', '修改'] },

      MomentImportScreen: { params: { momentId: 101006 } },
      MomentImportStatsScreen: { params: { momentId: 101006 } },
      ActivityImportDetailScreen: { params: { studentId: 511, actionId: 101006 } },
    },
  },
  api: [
    archiveRecordRoutes,
    archiveRoutes,
    evaluationRoutes,
    archiveExportRoutes,
    momentImportRoutes,
    archiveMomentRoutes,
    classPageRoutes,
    schoolPageRoutes,
    themeRoutes,
  ],
  openPages: {
    '/album': ({ world, query }) => albumPage(world, query),
    '/album/guide/operation/': ({ world, query }) => operationGuide(world, query),
    '/album/guide/product': ({ world }) => productGuide(world),
    '/album/pageEdit': ({ world }) => pageEditPage(world),
    '/album/template': ({ world }) => templatePage(world),
  },
  siteApi: [route('post', '/api/batchExportPdf', ({ body }) => acceptBatch(body))],
};
