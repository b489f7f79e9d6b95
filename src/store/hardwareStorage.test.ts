import { expect, it, vi } from 'vitest';
import { hardwareStorage } from './hardwareStorage';
import { userStore } from './userStore';

vi.mock('@react-native-async-storage/async-storage', () => ({
  default: { getItem: async () => null, setItem: async () => {} },
}));

it('the cart holds each product once, and several can be removed together', async () => {
  userStore.setState({ instId: '1', userId: '7' });
  await hardwareStorage.whenLoaded();
  const { setCartProduct, setBatchCartProduct, removeCartProduct } = hardwareStorage.getState();
  const cart = () => hardwareStorage.getState().cartProduct.map(({ id, quantity }) => `${quantity} of ${id}`);
  setBatchCartProduct([1, 2, 3, 4].map((id) => ({ id, quantity: 1 })));
  setCartProduct({ id: 2, quantity: 9 });
  expect(cart()).toEqual(['1 of 1', '1 of 2', '1 of 3', '1 of 4']);
  removeCartProduct([1, 3, 7].map((id) => ({ id, quantity: 1 })));
  removeCartProduct({ id: '4', quantity: 1 }); // an id from a link is a string
  expect(cart()).toEqual(['1 of 2']);
});
