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

/** An order as its contract sees it. */
export type Bought = Omit<Contract, 'contractId' | 'status' | 'contractUrl'>;
