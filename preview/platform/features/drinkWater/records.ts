/** A cup that belongs, or has belonged, to a child. Times are Unix seconds; `until` is missing while the cup is bound. */
export type Binding = { studentId: number; cupNo: string; since: number; until?: number };

/** A drink from a dispenser, in millilitres. */
export type Drink = { drinkingAmount: number; drinkingTime: number };
