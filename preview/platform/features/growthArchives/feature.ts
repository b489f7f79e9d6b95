import { stackLink } from '../../../../src/utils/links.ts';
import { route } from '../../core/router.ts';
import type { Feature } from '../../feature.ts';
import { archiveRecordRoutes } from './album/archiveRecords.ts';
import { archiveRoutes } from './archives.ts';
import { evaluationRoutes } from './evaluation/evaluation.ts';
import { archiveExportRoutes, takeBatch } from './exports.ts';
import { momentImportRoutes } from './moments/momentImport.ts';
import { archiveMomentRoutes } from './moments/moments.ts';
import { classPageRoutes } from './settings/classPages.ts';
import { schoolPageRoutes } from './settings/schoolPages.ts';
import { themeRoutes } from './settings/themes.ts';
import { albumPage } from './site/album.ts';
import { pageEditPage, templatePage } from './site/composer.ts';
import { operationGuide, productGuide } from './site/guides.ts';

export const growthArchives: Feature = {
  home: [
    { title: '成长档案', icon: 'seedling', link: stackLink('GrowthArchivesStack'), for: 'teacher' },
    { title: '成长档案', icon: 'seedling', link: stackLink('GrowthArchivesStack', 'ParentIndexScreen'), for: 'parent' },
  ],
  walk: {
    GrowthArchivesStack: {
      ActivityImportDetailScreen: { params: { studentId: 511, actionId: 101006, name: '李沐辰' } },
      ArchivesListScreen: { params: { schDeptId: 101, className: '小一班' } },
      BatchExportPdfScreen: { params: { schDeptId: 101, className: '小一班' } },
      ClassArchivesSettingScreen: { from: 'ArchivesListScreen' },
      MomentImportScreen: { params: { momentId: 101006 } },
      MomentImportStatsScreen: { params: { momentId: 101006 } },
      ParentIndexScreen: { as: 'parent' },
      SchoolArchivesSettingScreen: { from: 'TeacherIndexScreen' },
      TeacherIndexScreen: { as: 'principal' },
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
  siteApi: [route('post', '/api/batchExportPdf', ({ body }) => takeBatch(body))],
};
