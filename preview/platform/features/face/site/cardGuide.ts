import type { World } from '../../../core/world.ts';
import { richTextStyle, sitePage } from '../../../site/page.ts';

/** Explains how families bind the card with which their child checks in. */
export const cardGuidePage = (world: World) =>
  sitePage(
    world,
    '如何绑定考勤卡',
    `<style>article { padding: 20px; } article img { width: 96px; }${richTextStyle}</style>
<article>
  <img alt="" src="${world.mediaUrl}/production/icons/identification-card.png">
  <h2>绑定考勤卡，随时了解宝贝到园离园</h2>
  <p>绑卡后，宝贝每次刷卡，家长都会在手机上收到考勤通知。</p>
  <ol>
    <li><p>打开家长端，进入“考勤”，点击底部的“设置”。</p></li>
    <li><p>点击“绑定考勤卡”。</p></li>
    <li><p>输入考勤卡背面的10位号码，点击“确定”。</p></li>
  </ol>
  <h3>考勤卡丢了怎么办？</h3>
  <p>在同一页面点击“解绑”，旧卡便不能再打卡。拿到新卡后重新绑定即可。</p>
</article>`,
  );
