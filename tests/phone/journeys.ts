// Journeys through code that only phones run. For pictures, videos and documents a browser has code of its own.
import type { AccountName } from '../../preview/platform/school/namedPeople.ts';
import { stackLink } from '../../src/utils/links.ts';
import type { Act } from './user.ts';

export type Journey = {
  as: AccountName;
  link: string;
  steps: Act[];
  /**
   * Texts expected at the end: on the screen, in toasts, or in what the platform, the album or another app got. `media.ts`
   * makes the texts that stand for files, such as "a kite, as jpeg".
   */
  expectedTexts: string[];
};

export const journeys: Record<string, Journey> = {
  'a picture, a film and a voice': {
    as: 'parent',
    link: stackLink('BabyTaskStack', 'ParentSubmitScreen', { taskId: 10101 }),
    steps: [
      ...['添加图片', '添加视频', '添加语音', '开始录音', '暂停', '发送', '播放语音', '播放'],
      ...[{ type: '看见了三颗星星' }, '提交'],
    ],
    expectedTexts: ['看见了三颗星星', 'a kite, as jpeg', 'a race, smaller', 'a voice'],
  },
  'a part of a picture': {
    as: 'parent',
    link: stackLink('ExampleStack', 'UploadPage'),
    steps: ['裁剪图片', '选择'],
    expectedTexts: ['a kite, as jpeg, cut out, as jpeg'],
  },
  'a document': {
    as: 'teacher',
    link: stackLink('MeetStack', 'DetailScreen', { meetingId: 2, organizerUserId: 511 }),
    steps: ['会议附件', '上传附件'],
    expectedTexts: ['"name":"通讯录 2.pdf"', 'a list'],
  },
  'a face': {
    as: 'teacher',
    link: stackLink('FaceStack', 'FaceInputScreen'),
    steps: ['拍照'],
    expectedTexts: ['a face, as jpeg'],
  },
  'a code': {
    as: 'principal',
    link: stackLink('BookStack', 'BookScanScreen', { type: 'create' }),
    steps: [{ scan: '9787532151424' }, '确认添加'],
    expectedTexts: ['9787532151424'],
  },
  'a PDF': {
    as: 'principal',
    link: stackLink('WalletStack', 'LogDetailScreen', { tradeNo: 'TX9' }),
    steps: ['下载提现单'],
    expectedTexts: ['PDF of '],
  },
  'a PDF with a picture': {
    as: 'parent',
    link: stackLink('ExampleStack', 'DocumentsPage'),
    steps: ['分享PDF'],
    expectedTexts: ['<img class="picture" src="data:image/png;base64,iVBOR'],
  },
  'a picture from the net': {
    as: 'teacher',
    link: stackLink('MedicineStack', 'DetailScreen', { registrationId: 51102 }),
    steps: ['查看图片1', '保存图片'],
    expectedTexts: ['PNG'],
  },
  'a payment': {
    as: 'father',
    link: stackLink('MemberStack', 'RenewScreen'),
    steps: ['我已经阅读并同意', '¥99.00立即开通', '确认开通'],
    expectedTexts: ['支付成功'],
  },
  'a picture within an answer': {
    as: 'principal',
    link: stackLink('ContactStack', 'InviteScreen'),
    steps: ['下载二维码'],
    expectedTexts: ['PNG'],
  },
};
