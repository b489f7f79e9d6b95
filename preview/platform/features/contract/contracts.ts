import { counter } from '../../core/counter.ts';
import { perWorld, type World } from '../../core/world.ts';

export type Contract = {
  contractId: number;
  orderId: number;
  /** 1 the school's camera package, 3 devices. */
  type: 1 | 3;
  /** Unix seconds; the service's time for a camera package. */
  createTime: number;
  startTime?: number;
  endTime?: number;
  /** 1: signed. */
  status: 0 | 1;
  /** The signed one's PDF. */
  contractUrl: string;
  /** What the contract says of the order, in fen: `ContractSimple` without the school and the contract's own numbers. */
  terms: object;
};

const book = perWorld(() => ({ nextId: counter(501), contracts: [] as Contract[] }));

/** Newest first. */
export const contractsOf = (world: World) => book(world).contracts;

export const contractOf = (world: World, orderId: number) =>
  contractsOf(world).find((contract) => contract.orderId === orderId);

/** What has been bought comes with a contract, which the school signs. */
export function addContract(world: World, bought: Omit<Contract, 'contractId' | 'status' | 'contractUrl'>): Contract {
  const { nextId, contracts } = book(world);
  const contract: Contract = { contractId: nextId(), status: 0, contractUrl: '', ...bought };
  contracts.unshift(contract);
  return contract;
}
