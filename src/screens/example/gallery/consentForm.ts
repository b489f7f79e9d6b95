import { settings } from '#/settings';
import { html } from '#/utils/html';

/** A document of several pages, with a picture, a table and a signature. */
export const consentForm = (child: string, signature: string) => html`<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<title>春游活动同意书</title>
<style>
  @page { margin: 48px }
  body { margin: 0; font: 16px/1.8 sans-serif; color: #333 }
  h1 { font-size: 26px; text-align: center }
  h2 { font-size: 18px; break-after: avoid }
  p { text-indent: 2em }
  table { width: 100%; border-collapse: collapse }
  td { padding: 8px; border: 1px solid #333 }
  .picture { display: block; width: 60%; margin: 16px auto }
  .signature { display: flex; align-items: center; gap: 8px; break-inside: avoid }
  .signature img { height: 64px }
</style>
</head>
<body>
<h1>春游活动同意书</h1>
<p>尊敬的${child}家长：本园将于四月组织小朋友前往植物园春游，请您仔细阅读以下内容，同意后在文末签名。</p>
<img class="picture" src="${settings.mediaUrl}/production/photos/tulip.jpg" alt="植物园">
<table>${programme.map(([time, activity]) => html`<tr><td>${time}</td><td>${activity}</td></tr>`)}</table>
${rules.map(([title, text], index) => html`<h2>第${index + 1}条 ${title}</h2><p>${text}</p>`)}
<div class="signature">家长签名：${signature && html`<img src="${signature}" alt="家长签名">`}</div>
</body>
</html>`;

const programme = [
  ['08:30', '在园门口集合，清点人数'],
  ['09:30', '参观温室和花卉园'],
  ['11:30', '野餐和自由活动'],
  ['14:30', '返园，家长接回'],
];

const rules = [
  [
    '集合',
    '请按时送小朋友到园，穿着园服和便于活动的鞋子，并佩戴写有姓名和联系电话的胸卡。八点四十分以后到园的小朋友留在园内，由值班老师照看。',
  ],
  [
    '饮食',
    '园方统一准备午餐和饮水，当天留样备查。对食物过敏的小朋友，请家长提前三天告诉班主任，并自备合适的食品。请不要携带果冻、坚果等容易噎住的零食。',
  ],
  [
    '健康',
    '当天早晨体温超过三十七度三，或者有咳嗽、呕吐等症状的小朋友，请在家休息，园方会另行安排补游。需要按时服药的小朋友，请家长填写服药登记表，把药品交给保健老师。',
  ],
  [
    '安全',
    '每五名小朋友由一名老师负责照看，活动期间小朋友不得离开队伍，老师每小时清点一次人数。园方已为每名小朋友购买活动期间的意外伤害保险。',
  ],
  [
    '交通',
    '往返乘坐有资质的客车，每辆车配备两名随车老师，小朋友全程系好安全带。容易晕车的小朋友坐在前排，请家长提前告诉班主任。',
  ],
  [
    '天气',
    '如遇大雨、大风等天气，活动顺延一周，园方会在前一天晚上八点前通知各位家长。当天临时下雨时，改为参观温室和标本馆，返园时间不变。',
  ],
  ['照片', '老师会在活动中拍摄照片，仅在班级相册中分享，不用于任何宣传。不希望小朋友入镜的家长，请告诉班主任。'],
  [
    '随身物品',
    '请为小朋友准备小书包、水壶、遮阳帽和一套备用衣物，并写上姓名。请不要携带玩具、首饰和电子产品，如有遗失，园方会协助寻找。',
  ],
  [
    '意外情况',
    '小朋友受伤或者身体不适时，随队保健老师先行处理，并立即联系家长。情况紧急时，园方可以直接将小朋友送往最近的医院，家长同意由随队老师代为签署必要的就诊手续。',
  ],
  [
    '接送',
    '下午两点半返园后，由家长本人或者已在园内登记的接送人接回。其他人来接时，请家长提前打电话告诉班主任，并让来人带好身份证件。',
  ],
  ['费用', '本次活动的门票、交通、保险和午餐费用由园方承担，家长无需另行支付任何费用。'],
  ['取消', '家长可以在活动前一天中午十二点以前取消报名。之后取消的，请直接打电话告诉班主任，以便安排车辆和座位。'],
  ['其他', '本同意书自家长签名之日起生效，至活动结束、小朋友被接回时为止。未尽事宜由园方和家长协商解决。'],
];
