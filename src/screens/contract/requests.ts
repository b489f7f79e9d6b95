import { listOf, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** 1 the service of the school's camera package, 3 devices that it has bought. */
export type ContractKind = 1 | 3;

/** Who signs: 1 the school, 2 a person. */
export type Subject = 1 | 2;

/** Times are Unix seconds. */
export type ContractRecord = {
  contractId: Id;
  orderId: Id;
  instName: string;
  /** How long the service runs. */
  startTime?: number;
  endTime?: number;
  createTime: number;
  /** 1: signed. */
  status: number;
};

export const getContractList = question(
  (params: { page: number; perPage: number; type: ContractKind }) => ({
    url: eduUrl`/v1/contact/contract/list`,
    method: 'get',
    params,
  }),
  listOf<ContractRecord>,
);

/** `contractUrl`: the signed contract's PDF, if there is one yet. */
export type ContractDetail = Pick<ContractRecord, 'status' | 'endTime'> & { contractUrl?: string };

export const getContractDetail = question(
  (params: { id: Id }) => ({ url: eduUrl`/v1/contact/contract/info`, method: 'get', params }),
  (contract: ContractDetail) => contract,
);

/** The contents of the contract for an order. */
export type ContractSimple = {
  contractId: Id;
  contractNo: string;
  instName: string;
  address: string;
  phone: string;
  bankName: string;
  bankCode: string;
  /** Per year. */
  price: number;
  /** How many cameras. */
  count: number;
  year: number;
  amount: number;
  /** As it is printed. */
  createTime: string;
  hardware?: {
    name: string;
    model: string;
    unit: string;
    count: number;
    price: number;
    amount: number;
    remark: string;
  }[];
  delivery?: { name: string; address: string };
};

export const getContractSimple = question(
  (params: { orderId: Id }) => ({ url: eduUrl`/v1/contact/contract/simple`, method: 'get', params }),
  nonEmpty<ContractSimple>,
);

/** `url`: the signed contract's PDF. */
export const uploadContractSimple = (data: { orderId: Id; contractId: Id; url: string }) =>
  requestClient({ url: eduUrl`/v1/contact/contract/upload`, method: 'put', data });

/** The id of the contract for an order, which is signed after real-name verification. */
export const createOrderContract = question(
  (params: { orderId: Id }) => ({ url: eduUrl`/v1/contact/contract/order`, method: 'get', params }),
  ({ contractId }: { contractId: Id }) => contractId,
);

/** The URL of the page for real-name verification, and whether the signer has been verified already. */
export const getContractAuthLink = question(
  (params: { type: Subject }) => ({ url: eduUrl`/v1/contact/contract/auth`, method: 'get', params }),
  (auth: { url?: string; isAuth?: unknown }) => auth,
);

/** The contract's HTML, as it will be signed. */
export const createContract = question(
  (data: { contractId: Id; type: Subject }) => ({ url: eduUrl`/v1/contact/contract/create`, method: 'post', data }),
  ({ content }: { content: string }) => content,
);

/** The URL of the page on which the contract is signed. */
export const getSignContractDetail = question(
  (params: { contractId: Id }) => ({ url: eduUrl`/v1/contact/contract/sign`, method: 'get', params }),
  ({ signUrl = '' }: { signUrl?: string }) => signUrl,
);
