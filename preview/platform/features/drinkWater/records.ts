/** A cup in the hands of a child, or once there. Times are Unix seconds; `until` is missing as long as it is bound. */
export type Binding = { studentId: number; cupNo: string; since: number; until?: number };

/** Millilitres that a dispenser has given into a child's cup. */
export type Drink = { drinkingAmount: number; drinkingTime: number };
