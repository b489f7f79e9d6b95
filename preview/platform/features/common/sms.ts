import { mobile, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';

const code = '1234';

/** The mobile numbers that were sent a code. */
const numbersWithCode = perWorld(() => new Set<string>());

export const smsRoutes = [
  route('post', '/v1/auth/smsCode', ({ world, body, request }) => {
    const form = read(body, { mobile: mobile('手机号码') });
    numbersWithCode(world).add(form.mobile);
    request.note = `短信验证码：${code}`;
  }),

  route('patch', '/v1/auth/smsCode', ({ world, body }) => {
    const form = read(body, { mobile: mobile('手机号码'), verifyCode: text('验证码') });
    checkCode(world, form.mobile, form.verifyCode);
  }),
];

export function checkCode(world: World, mobile: string, enteredCode: string) {
  if (!numbersWithCode(world).has(mobile)) refuse(400, '请先获取验证码');
  if (enteredCode !== code) refuse(400, '验证码错误');
}
