/*
 * Keeps the contracts of each world and finds, adds and signs them. The functions hand out the
 * stored objects themselves, so signing one changes what later lookups return.
 */
import { counter } from '../../core/counter.ts';
import { refuse } from '../../core/reply.ts';
import { perWorld, type World } from '../../core/world.ts';
import type { Contract, ContractOrder } from './records.ts';
import { seeds } from './seeds.ts';

const contractData = perWorld((world) => {
  const seedContracts = world.scene === 'empty' ? [] : seeds(world);
  return { nextId: counter(501), contracts: seedContracts };
});

/** Newest first. */
export const contractsOf = (world: World) => contractData(world).contracts.sort((a, b) => b.createTime - a.createTime);

/**
 * Searches the sorted list, so if an order had several contracts, the newest would be found.
 */
export const contractOf = (world: World, orderId: number) =>
  contractsOf(world).find((contract) => contract.orderId === orderId);

export const findContract = (world: World, id: number) =>
  contractsOf(world).find(({ contractId }) => contractId === id) ?? refuse(404, '该合同不存在');

/** Adds the contract for a purchase, which the school hasn't signed yet. */
export function addContract(world: World, order: ContractOrder): Contract {
  const { nextId, contracts } = contractData(world);
  // order is spread last, so its fields win over the defaults before it.
  const contract: Contract = { contractId: nextId(), status: 0, contractUrl: '', ...order };
  contracts.unshift(contract);
  return contract;
}

/** Signs a contract; refuses if it is signed already. */
export function signContract(contract: Contract, contractUrl: string) {
  // Must run before the assignment, or a second signing would replace the stored file.
  if (contract.status === 1) refuse(400, '该合同已签署，请勿重复签署');
  Object.assign(contract, { status: 1, contractUrl });
}

/**
 * For contractId 501, type 1 gives FW2026501 and another type gives GX2026501; the digits 2026 are
 * fixed text, not taken from createTime.
 */
export const contractNoOf = ({ contractId, type }: Contract) => `${type === 1 ? 'FW' : 'GX'}2026${contractId}`;
