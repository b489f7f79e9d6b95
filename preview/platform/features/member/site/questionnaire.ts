import type { World } from '../../../core/world.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';

const reasons = ['价格太高', '用不上这些特权', '宝贝即将毕业', '其他原因'];

/** Asks members why they cancel the automatic renewal. */
export const questionnairePage = (world: World) =>
  sitePage(
    world,
    '问卷调查',
    `<style>
  form { display: grid; gap: 12px; padding: 20px; }
  fieldset { display: grid; gap: 14px; border: 0; padding: 0; }
  legend { padding-bottom: 12px; font-weight: bold; }
  button { padding: 12px; border: 0; border-radius: 24px; font: inherit; background: #ffca2c; }
  button[type=button] { background: #fff; }
</style>
<form>
  <fieldset>
    <legend>您为什么取消自动续费？</legend>
    ${reasons.map((reason) => `<label><input type="radio" name="reason" required value="${reason}"> ${reason}</label>`).join('')}
  </fieldset>
  <button>提交并取消续费</button>
  <button type="button">暂不取消</button>
</form>
${scriptTag(world, 'member/questionnaire')}`,
  );
