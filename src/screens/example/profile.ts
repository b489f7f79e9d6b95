/** What the sample form asks for. */
type Profile = {
  username: string;
  email: string;
  gender?: string;
  age?: number;
  favorites: string[];
  residences: string[];
  birthday?: string;
  public: boolean;
  avatar: string;
  info: string;
  website: string;
};

export const emptyProfile: Profile = {
  username: '',
  email: '',
  favorites: [],
  residences: [],
  public: false,
  avatar: '',
  info: '',
  website: '',
};

const required = {
  username: '请输入用户名',
  email: '请输入邮箱',
  gender: '请选择性别',
  age: '请选择年龄',
  favorites: '请选择爱好',
  residences: '请选择出生地',
  birthday: '请选择出生日期',
  website: '请输入个人网站',
} satisfies Partial<Record<keyof Profile, string>>;

/** The message of every required field that is empty. */
export function checkProfile(profile: Profile): Partial<Record<keyof Profile, string>> {
  const isEmpty = ([name]: [string, string]) => {
    const value = profile[name as keyof Profile];
    return value === undefined || (typeof value === 'string' ? value.trim() : value) === '' || isEmptyList(value);
  };
  return Object.fromEntries(Object.entries(required).filter(isEmpty));
}

const isEmptyList = (value: unknown) => Array.isArray(value) && value.length === 0;

export const genders = [
  { label: '男', value: '1' },
  { label: '女', value: '0' },
  { label: '保密', value: '-' },
];

export const favorites = [
  { label: '钓鱼', value: '1' },
  { label: '看书', value: '0' },
  { label: '跑步', value: '3' },
];

const place = (label: string, ...children: { label: string; value: string }[]) => ({
  label,
  value: label,
  ...(children.length > 0 && { children }),
});

export const residences = [
  place('浙江省', place('杭州市', place('西湖区'))),
  place('江苏省', place('南京市', place('中华门区'))),
];
