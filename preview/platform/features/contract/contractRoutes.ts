/*
 * Lets staff list the school's contracts, open one and upload its signed file. Contracts are found
 * by their own id or, through contractOfOrder, by the order they belong to. The handlers shape the
 * replies, while the stored contracts and the rule against signing twice are kept in contracts.ts.
 */
import { moment } from '../../core/calendar.ts';
import { id, oneOf, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { contractNoOf, contractOf, contractsOf, findContract, signContract } from './contracts.ts';

/**
 * source is the query or the body, whichever carries the orderId.
 */
const contractOfOrder = (world: World, source: unknown) =>
  contractOf(world, read(source, { orderId: id('订单') }).orderId) ?? refuse(404, '该订单没有合同');

/** The school's data as its contracts show them. */
const party = {
  address: '浙江省杭州市西湖区文三路100号',
  phone: '0571-88000000',
  bankName: '中国工商银行杭州文三路支行',
  bankCode: '1202020000005678',
};

export const contractRoutes = [
  staffRoute('get', '/v1/contact/contract/list', ({ world, query }) => {
    const { type } = read(query, { type: oneOf('合同类型', [1, 3]) });
    const found = contractsOf(world).filter((contract) => contract.type === type);
    // terms and contractUrl are taken out so that the rows don't carry them.
    const rows = found.map(({ terms, contractUrl, ...row }) => ({ ...row, instName: school(world).name }));
    return { data: pageOf(rows, query).list };
  }),

  staffRoute('get', '/v1/contact/contract/info', ({ world, query }) => {
    const { contractUrl, endTime, status } = findContract(world, read(query, { id: id('合同') }).id);
    return { contractUrl, endTime, status };
  }),

  staffRoute('get', '/v1/contact/contract/simple', ({ world, query }) => {
    // The contract's terms are spread last in the reply, so a term named like an earlier field
    // would replace it.
    const contract = contractOfOrder(world, query);
    return {
      contractId: contract.contractId,
      contractNo: contractNoOf(contract),
      instName: school(world).name,
      ...party,
      createTime: moment(contract.createTime).format('YYYY-MM-DD'),
      ...contract.terms,
    };
  }),

  staffRoute('put', '/v1/contact/contract/upload', ({ world, body }) => {
    const contract = contractOfOrder(world, body);
    const { contractId, url } = read(body, { contractId: id('合同'), url: text('合同文件') });
    // The order picks the contract and the sent contractId must agree with it, so a mismatched
    // pair can't sign another order's contract.
    if (contractId !== contract.contractId) refuse(400, '合同与订单不符');
    signContract(contract, url);
  }),
];
