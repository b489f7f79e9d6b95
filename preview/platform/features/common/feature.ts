import { renderSVG } from 'uqr';
import { stackLink } from '../../../../src/utils/links.ts';
import { Reply } from '../../core/reply.ts';
import { route } from '../../core/router.ts';
import type { Feature } from '../../feature.ts';
import { areaRoutes } from './areas.ts';
import { settingRoutes } from './settings.ts';
import { signatureField, signaturePage, storeSignature } from './site/signature.ts';
import { smsRoutes } from './sms.ts';

export const common: Feature = {
  home: [{ title: '选择班级', icon: 'balloon', link: stackLink('CommonStack', 'SelectClassScreen'), for: 'teacher' }],
  walk: {
    CommonStack: {
      WebViewScreen: { from: 'FaceStack/BindCardScreen', steps: ['如何绑定考勤卡'] },
      CreateEditAddress: { params: { id: 1 } },
      SignatureScreen: { params: { title: '家长签名' } },
      VideoPlayerScreen: { params: { title: '视频预览', url: '<preview>/production/films/kite.mp4' } },
    },
  },
  api: [areaRoutes, settingRoutes, smsRoutes],
  openPages: {
    '/codes/api/qrcode': ({ query }) => new Reply(renderSVG(String(query.url), { border: 2 }), 'image/svg+xml'),
    '/notice/signature': ({ world }) => signaturePage(world),
    '/signature': ({ world }) => signatureField(world),
  },
  siteApi: [route('post', '/api/signature', ({ world, body }) => storeSignature(world, body))],
};
