/** An option of a form: what it says, and the code that is stored and sent. */
export type OptionItem = { title: string; value: number };

/** Makes options from titles. Their codes count from 1. */
const options = (...titles: string[]): readonly OptionItem[] => titles.map((title, i) => ({ title, value: i + 1 }));

export const genderArray = options('男', '女');
export const educationArray = options('中专及以下', '专科', '本科', '硕士研究生', '博士研究生');
export const professionalTitleArray = options(
  '未评级',
  '三级教师',
  '二级教师',
  '一级教师',
  '高级教师（副高）',
  '正高级教师',
);

/** For how many days staff can open the video service. */
export const dayComboOpen = options(...Array.from({ length: 30 }, (_, i) => `${i + 1}天`));

/** The index of the people pickers. */
export const letterKeyArr: readonly string[] = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
