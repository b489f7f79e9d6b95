/*
 * Builds checkers for request values and runs them by field name. A checker returns the value in
 * its proper type or throws through `refuse`, so the first bad field, in the order of the shape,
 * ends the whole `read`. `optional`, `list` and `record` wrap other checkers, which lets a shape
 * describe nested data.
 */
import { refuse } from './reply.ts';

/** Checks one value of a request and returns it, or refuses it with a message for the user. */
export type Field<T> = (value: unknown) => T;

type Read<Shape> = { [Name in keyof Shape]: Shape[Name] extends Field<infer T> ? T : never };

/** The fields of a query or a body, each checked: `read(body, { name: text('姓名', 20), classId: id('班级') })`. */
export function read<Shape extends Record<string, Field<unknown>>>(source: unknown, shape: Shape): Read<Shape> {
  if (typeof source !== 'object' || source === null || Array.isArray(source))
    return refuse(400, '提交的内容格式不正确');
  const values = source as Record<string, unknown>;
  // Walks the shape, not the source: fields that the shape doesn't name are dropped, and a missing
  // one reaches its checker as undefined.
  return Object.fromEntries(Object.entries(shape).map(([name, field]) => [name, field(values[name])])) as Read<Shape>;
}

/**
 * 0 and false count as filled in, so an optional number sent as 0 stays 0 instead of becoming the
 * fallback.
 */
const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/** A field that may be missing or empty; then its value is `fallback`. */
export function optional<T>(field: Field<T>): Field<T | undefined>;
export function optional<T, Fallback>(field: Field<T>, fallback: Fallback): Field<T | Fallback>;
export function optional<T>(field: Field<T>, fallback?: unknown) {
  // The fallback is returned unchecked, so it may lie outside what `field` accepts.
  return (value: unknown) => (isEmpty(value) ? fallback : field(value));
}

export const text =
  (label: string, maxLength = 1000): Field<string> =>
  (value) => {
    const input = typeof value === 'number' ? String(value) : value;
    if (isEmpty(input)) return refuse(400, `请填写${label}`);
    if (typeof input !== 'string') return refuse(400, `${label}格式不正确`);
    return input.length <= maxLength ? input : refuse(400, `${label}不能超过${maxLength}个字`);
  };

export const number =
  (label: string, minimum = Number.NEGATIVE_INFINITY): Field<number> =>
  (value) => {
    if (isEmpty(value)) return refuse(400, `请填写${label}`);
    const parsed = typeof value === 'string' ? Number(value) : value;
    // The comparison also refuses NaN: "abc" becomes NaN, which isn't >= even negative infinity.
    return typeof parsed === 'number' && parsed >= minimum ? parsed : refuse(400, `${label}格式不正确`);
  };

/** The id of something that the user has picked, sent as a number or a string. */
export const id =
  (label: string): Field<number> =>
  (value) => {
    if (isEmpty(value)) return refuse(400, `请选择${label}`);
    return Number.isInteger(Number(value)) ? Number(value) : refuse(400, `${label}不存在`);
  };

export const oneOf =
  <const T extends number>(label: string, allowed: readonly T[]): Field<T> =>
  (value) => {
    // Compared as text, so "1" from a query finds 1, and the number from `allowed` is returned;
    // "01" finds nothing.
    const found = allowed.find((one) => String(one) === String(value));
    // Needs `??`, as `||` would refuse the valid choice 0.
    return found ?? refuse(400, isEmpty(value) ? `请选择${label}` : `${label}不正确`);
  };

/**
 * `text` runs first, so an empty value gets the message to fill it in, and a number is turned into
 * text before the pattern sees it.
 */
const matching =
  (pattern: RegExp) =>
  (label: string): Field<string> =>
  (value) => {
    const input = text(label)(value);
    return pattern.test(input) ? input : refuse(400, `${label}格式不正确`);
  };

const mobileNumber = /^1[3-9]\d{9}$/;
export const isMobile = (input: string) => mobileNumber.test(input);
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

/**
 * One bad element refuses the whole list. An empty list passes; `isEmpty` only chooses the message
 * for values that aren't lists.
 */
export const list =
  <T>(label: string, field: Field<T>): Field<T[]> =>
  (value) =>
    Array.isArray(value) ? value.map(field) : refuse(400, isEmpty(value) ? `请选择${label}` : `${label}格式不正确`);

export const record =
  <Shape extends Record<string, Field<unknown>>>(shape: Shape): Field<Read<Shape>> =>
  (value) =>
    read(value, shape);
