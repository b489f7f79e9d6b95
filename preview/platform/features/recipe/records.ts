/** Amounts by the code of the nutrient; null if unknown. */
export type Nutrients = Record<string, number | null>;

/** `diet`: the nutrients in 100 g. */
export type Ingredient = { id: number; name: string; typeId: number; diet: Nutrients };

/** `amount` is in grams. */
export type DishLine = { ingredientId: number; id?: number; ingredientName: string; amount: number; diet: Nutrients };

export type Dish = {
  id: number;
  dishName: string;
  /** -1: added by the school itself. */
  dishTypeId: number;
  ingredientList: DishLine[];
  dishNutrition: Nutrients;
};

/** A dish in a meal of a day, as it was when the day was published. */
export type ServedDish = Omit<Dish, 'id'> & { id?: number; mealName: string; mealSort: number };

export type Day = { cookNutrition: Nutrients; cookPictureList: string[]; dishList: ServedDish[] };
