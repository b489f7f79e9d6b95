import { userIdOf } from '../../core/account.ts';
import { id, oneOf, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { escapeHtml } from '../../site/escapeHtml.ts';
import { contractNoOf, contractOf, findContract } from './contracts.ts';

/** The data of the service for electronic signatures: who has proved their identity, and who signs which contract. */
export const eSign = perWorld(() => ({ proved: new Set<string>(), signers: new Map<number, string>() }));

/** A contract is signed by the school (1), or by the person who holds the phone (2). */
const signerOf = ({ user }: Pick<Call, 'user'>, type: 1 | 2) => (type === 1 ? 'school' : `person-${userIdOf(user)}`);

const signerField = { type: oneOf('签署主体', [1, 2]) };

export const eSignRoutes = [
  staffRoute('get', '/v1/contact/contract/order', ({ world, query }) => {
    const contract = contractOf(world, read(query, { orderId: id('订单') }).orderId);
    return contract ? { contractId: contract.contractId } : refuse(404, '该订单没有合同');
  }),

  staffRoute('get', '/v1/contact/contract/auth', ({ world, user, query }) => {
    const signer = signerOf({ user }, read(query, signerField).type);
    return { url: pageOf(world, 'auth', { signer }), isAuth: eSign(world).proved.has(signer) };
  }),

  staffRoute('post', '/v1/contact/contract/create', ({ world, user, body }) => {
    const { contractId, type } = read(body, { ...signerField, contractId: id('合同') });
    const contract = findContract(world, contractId);
    eSign(world).signers.set(contractId, signerOf({ user }, type));
    const party = type === 1 ? school(world).name : `${user.userInfo.teacherName}（代表${school(world).name}）`;
    return { content: textOf(contractNoOf(contract), party) };
  }),

  staffRoute('get', '/v1/contact/contract/sign', ({ world, query }) => {
    const { contractId } = read(query, { contractId: id('合同') });
    const signer = eSign(world).signers.get(findContract(world, contractId).contractId) ?? '';
    if (!eSign(world).proved.has(signer)) refuse(400, '请先完成实名认证');
    return { signUrl: pageOf(world, 'sign', { contractId: String(contractId) }) };
  }),
];

/** The service has its own site, on a host that the app doesn't trust. */
const pageOf = (world: World, page: 'auth' | 'sign', query: Record<string, string>) =>
  `${world.siteUrl.replace('localhost', '127.0.0.1')}/esign/${page}?${new URLSearchParams(query)}`;

const clauses = [
  '乙方按订单向甲方提供系统平台服务，并负责安装、调试和维护。',
  '服务自订单支付之日起计算，期限与费用以订单为准。',
  '甲方指定一名负责人，配合乙方完成培训和售后支持。',
  '乙方对甲方的信息负有保密义务，未经同意不得提供给第三方。',
  '任何一方提前终止合作，应书面通知对方，并结清已发生的费用。',
  '履行中发生的争议由双方协商解决，协商不成的，提交仲裁。',
  '本合同以电子方式签署，与纸质合同具有同等效力。',
];

/** The contract's HTML. It tries to redirect the page, as content from others might: the app must not follow. */
const textOf = (
  contractNo: string,
  party: string,
) => `<meta http-equiv="refresh" content="0;url=https://elsewhere.example/">
<h2>系统平台服务合同</h2>
<p>合同编号：${contractNo}</p><p>甲方：${escapeHtml(party)}</p><p>乙方：示例科技有限公司</p>
${clauses.map((clause, place) => `<h3>第${'一二三四五六七'.charAt(place)}条</h3><p>${clause}</p>`).join('')}`;
