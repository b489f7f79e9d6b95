/** 1 waiting for the other side's consent, 2 to be given, 3 given, 4 recalled, 5 refused. */
export type Status = 1 | 2 | 3 | 4 | 5;

/** Who asks for the medicine: 3 a parent, 1 the school. The other side has to agree. */
export type Maker = 1 | 3;

/** The fields of the form. */
export type DoseForm = {
  studentId: number;
  /** Unix seconds, as all times here. */
  doseTime: number;
  describe: string;
  imageList: string[];
  remark: string;
  signUrl: string;
};

/** One medicine at one time for one child. */
export type Dose = DoseForm & {
  id: number;
  userRole: Maker;
  /** The author's relation to the child: "妈妈". */
  relation: string;
  status: Status;
  /** Why it was recalled or refused. */
  reason: string;
  record: Taken | null;
  logs: Log[];
};

export type Taken = { doseTime: number; imageList: string[]; remark: string };

/** `relation` and `remark` form one sentence: "妈妈" and "提交了服药登记". */
export type Log = { operatorName: string; createTime: number; relation: string; remark: string };
