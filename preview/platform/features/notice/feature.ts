/*
 * Describes school notices as one feature of the preview: home tiles for teachers and parents, the
 * screens to walk through, the API routes and two pages. Both tiles open the same stack, but the
 * parents' one names its own first screen. The two pages are built from the `world` alone.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { libraryRoutes } from './library.ts';
import { readingRoutes } from './reading.ts';
import { editorPage } from './site/editor.ts';
import { previewPage } from './site/preview.ts';
import { statisticRoutes } from './statistics.ts';
import { writingRoutes } from './writing.ts';

/**
 * Fixed ids under `walk` rely on data kept elsewhere: `templateId: 1` is the first row of the
 * template list, so reordering the templates changes which one is opened.
 */
export const notice: Feature = {
  home: [
    { title: '校园公告', icon: 'loudspeaker', link: stackLink('NoticeStack'), for: 'teacher' },
    { title: '校园公告', icon: 'loudspeaker', link: stackLink('NoticeStack', 'ParentIndexScreen'), for: 'parent' },
  ],
  walk: {
    NoticeStack: {
      NoticeSearchScreen: { steps: [{ type: '通知' }] },
      NoticeDetailScreen: { as: 'parent', params: { noticeId: 20 } },
      ParentIndexScreen: { as: 'parent' },
      NoticePreviewScreen: {
        from: 'TemplateDetailScreen',
        steps: ['使用该模板', '发布范围', '全园可见', '完成', '预览'],
      },
      StatisticsScreen: { params: { noticeId: 20, isSign: 1 } },
      StatisticsUserScreen: { from: 'StatisticsScreen', steps: ['小一班'] },
      TemplateDetailScreen: { params: { templateId: 1 } },
    },
  },
  api: [libraryRoutes, readingRoutes, statisticRoutes, writingRoutes],
  openPages: {
    '/notice/editor': ({ world }) => editorPage(world),
    '/notice/preview': ({ world }) => previewPage(world),
  },
};
