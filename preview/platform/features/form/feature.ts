/*
 * Ties the custom forms together: the home tile, the screens of the walk with the user and
 * parameters each one needs, and the routes. The app's own requests go to the form and submission
 * routes under api. The hosted pages come from formPages, and siteApi adds what they need besides:
 * storing a file, drawing a QR code and making a PDF.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import { route } from '../../core/router.ts';
import type { Feature } from '../../feature.ts';
import { formRoutes } from './forms.ts';
import { storeFile } from './site/files.ts';
import { formPages } from './site/pages.ts';
import { formPdf } from './site/pdf.ts';
import { formCode } from './site/qrcode.ts';
import { submissionRoutes } from './submissions.ts';

/**
 * The submitId 200000000512 follows the formula of the seeds: form 2 × 100000000000 + user 512.
 * Change the formula and this number together.
 */
export const form: Feature = {
  home: [{ title: '自定义表单', icon: 'page-with-curl', link: stackLink('FormStack') }],
  walk: {
    FormStack: {
      FormDesignScreen: { as: 'principal' },
      FormDetailScreen: { as: 'principal', params: { instanceId: 1, status: 1 } },
      FormManageScreen: { as: 'principal' },
      PendingSubmitScreen: { as: 'parent' },
      ShareScreen: { from: 'FormDetailScreen', steps: ['分享'] },
      StatisticsScreen: { as: 'principal' },
      SubmitDetailScreen: { as: 'parent', params: { instanceId: 2, submitId: 200000000512 } },
      SubmitListScreen: { as: 'parent' },
      SubmitRecordScreen: { as: 'principal', params: { instanceId: 1 } },
      SubmitScreen: { as: 'parent', params: { instanceId: 1 } },
      SubmitSuccessScreen: { as: 'parent', params: { instanceId: 2 } },
      TemplateScreen: { as: 'principal' },
    },
  },
  api: [formRoutes, submissionRoutes],
  pages: formPages,
  siteApi: [
    route('post', '/api/file', ({ world, body }) => storeFile(world, body)),
    route('get', '/api/form/qrcode', ({ query }) => ({ data: formCode(query) })),
    route('get', '/api/form/pdf', ({ world, query }) => formPdf(world, query)),
  ],
};
