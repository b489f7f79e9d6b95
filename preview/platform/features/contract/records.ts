export type Contract = {
  contractId: number;
  orderId: number;
  /** 1 the school's camera package, 3 devices. */
  type: 1 | 3;
  /** Unix seconds. `startTime` and `endTime` are those of the service of a camera package. */
  createTime: number;
  startTime?: number;
  endTime?: number;
  /** 1: signed. */
  status: 0 | 1;
  /** The PDF of the signed contract. */
  contractUrl: string;
  /** The order's data in the contract, in fen: `ContractSimple` without the school and the contract's own numbers. */
  terms: object;
};

/** The data of an order that its contract needs. */
export type ContractOrder = Omit<Contract, 'contractId' | 'status' | 'contractUrl'>;
