import { id, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { checkPermission, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { checkCode } from '../common/sms.ts';
import { wallet } from './wallet.ts';

export const cardRoutes = [
  staffRoute('get', '/v1/base/account/bank/list', ({ world }) => ({ data: wallet(world).cards })),
  staffRoute('get', '/v1/base/account/bank/:bankId', ({ world, params }) => findCard(world, params.bankId)),

  staffRoute('post', '/v1/base/account/bank', (call) => {
    checkPermission(call, 'wallet', '管理银行卡');
    const { world, user, body } = call;
    const { bankId, code, ...card } = read(body, {
      bankId: optional(id('银行卡')),
      type: oneOf('账户类型', [1, 2]),
      userName: text('开户名', 30),
      bankName: text('开户行名称', 30),
      interBankNo: text('支行行号', 12),
      bankNo: text('卡号', 30),
      mobile: optional(text('手机号码', 11), ''),
      idCard: optional(text('身份证号', 30), ''),
      code: text('验证码'),
    });
    checkCode(world, user.userInfo.mobile, code);
    const { cards, nextId } = wallet(world);
    if (bankId) Object.assign(findCard(world, bankId), card);
    else cards.push({ bankId: nextId(), ...card });
  }),

  staffRoute('delete', '/v1/base/account/bank/:bankId', (call) => {
    checkPermission(call, 'wallet', '管理银行卡');
    const { world, params } = call;
    const { cards } = wallet(world);
    cards.splice(cards.indexOf(findCard(world, params.bankId)), 1);
  }),
];

export const findCard = (world: World, bankId: number | string) =>
  wallet(world).cards.find((card) => card.bankId === Number(bankId)) ?? refuse(404, '该银行卡不存在');
