import { refuse } from './reply.ts';

/** Checks one value of a request and returns it, or refuses it with a message for the user. */
export type Field<T> = (value: unknown) => T;

type Read<Shape> = { [Name in keyof Shape]: Shape[Name] extends Field<infer T> ? T : never };

/** The fields of a query or a body, each checked: `read(body, { name: text('姓名', 20), classId: id('班级') })`. */
export function read<Shape extends Record<string, Field<unknown>>>(source: unknown, shape: Shape): Read<Shape> {
  if (typeof source !== 'object' || source === null || Array.isArray(source))
    return refuse(400, '提交的内容格式不正确');
  const values = source as Record<string, unknown>;
  return Object.fromEntries(Object.entries(shape).map(([name, field]) => [name, field(values[name])])) as Read<Shape>;
}

const missing = (value: unknown) => value === undefined || value === null || value === '';

/** A field that may be missing or empty; its value is `otherwise` then. */
export function optional<T>(field: Field<T>): Field<T | undefined>;
export function optional<T, Otherwise>(field: Field<T>, otherwise: Otherwise): Field<T | Otherwise>;
export function optional<T>(field: Field<T>, otherwise?: unknown) {
  return (value: unknown) => (missing(value) ? otherwise : field(value));
}

export const text =
  (label: string, longest = 1000): Field<string> =>
  (value) => {
    const given = typeof value === 'number' ? String(value) : value;
    if (missing(given)) return refuse(400, `请填写${label}`);
    if (typeof given !== 'string') return refuse(400, `${label}格式不正确`);
    return given.length <= longest ? given : refuse(400, `${label}不能超过${longest}个字`);
  };

export const number =
  (label: string, least = Number.NEGATIVE_INFINITY): Field<number> =>
  (value) => {
    if (missing(value)) return refuse(400, `请填写${label}`);
    const given = typeof value === 'string' ? Number(value) : value;
    return typeof given === 'number' && given >= least ? given : refuse(400, `${label}格式不正确`);
  };

/** The id of something that the user has picked, sent as a number or a string. */
export const id =
  (label: string): Field<number> =>
  (value) => {
    if (missing(value)) return refuse(400, `请选择${label}`);
    return Number.isInteger(Number(value)) ? Number(value) : refuse(400, `${label}不存在`);
  };

export const oneOf =
  <const T extends number>(label: string, allowed: readonly T[]): Field<T> =>
  (value) => {
    const found = allowed.find((one) => String(one) === String(value));
    return found ?? refuse(400, missing(value) ? `请选择${label}` : `${label}不正确`);
  };

const matching =
  (pattern: RegExp) =>
  (label: string): Field<string> =>
  (value) => {
    const given = text(label)(value);
    return pattern.test(given) ? given : refuse(400, `${label}格式不正确`);
  };

const mobileNumber = /^1[3-9]\d{9}$/;
export const isMobile = (given: string) => mobileNumber.test(given);
export const mobile = matching(mobileNumber);
/** "2024-05" */
export const month = matching(/^\d{4}-(0[1-9]|1[0-2])$/);
/** "2024-05-01" */
export const date = matching(/^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])$/);
/** "2024-05-01 18:00", with or without seconds. */
export const dateTime = matching(/^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01]) ([01]\d|2[0-3]):[0-5]\d(:\d{2})?$/);
/** "18:00" */
export const timeOfDay = matching(/^([01]\d|2[0-3]):[0-5]\d$/);
export const cardNumber = matching(/^[a-zA-Z0-9]{1,10}$/);

export const list =
  <T>(label: string, field: Field<T>): Field<T[]> =>
  (value) =>
    Array.isArray(value) ? value.map(field) : refuse(400, missing(value) ? `请选择${label}` : `${label}格式不正确`);

export const record =
  <Shape extends Record<string, Field<unknown>>>(shape: Shape): Field<Read<Shape>> =>
  (value) =>
    read(value, shape);
