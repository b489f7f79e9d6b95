import { expect, it } from 'vitest';
import { choicesFor, defaultDelivery, deliveryPaidBy, ruleFor } from './deliveryRule';

const products = (...types: number[]) => types.map((delivery_type) => ({ delivery_type }));

it.each([
  ['any', products(0, 0), ['发货时公司代付', '收货时自付运费', '到公司自提无运费'], ['快递']],
  ['express', products(0, 1), ['收货时自付运费', '发货时公司代付'], ['快递']],
  ['freight', products(1, 2, 0), [], []],
])('the freight payments and deliveries offered for products for %s carriers', (_, ordered, payments, kinds) => {
  const rule = ruleFor(ordered);
  const choices = choicesFor(rule, defaultDelivery(rule));
  expect(choices.payments.map(({ title }) => title)).toEqual(payments);
  expect(choices.kinds.map(({ title }) => title)).toEqual(kinds);
});

it.each([
  [0, 1, { delivery_pay_type: 1, delivery_type: 1 }, ['快递', '物流送货上门']],
  [0, 2, { delivery_pay_type: 2, delivery_type: 1 }, ['快递']],
  [0, 3, { delivery_pay_type: 3, delivery_type: 0 }, []],
  [1, 1, { delivery_pay_type: 1, delivery_type: 1 }, ['快递']],
])('with delivery rule %i, choosing freight payment %i sets the kind of delivery', (rule, payment, delivery, kinds) => {
  expect(deliveryPaidBy(payment)).toEqual(delivery);
  expect(choicesFor(rule, delivery).kinds.map(({ title }) => title)).toEqual(kinds);
});
