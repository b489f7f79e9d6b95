import { expect, it, vi } from 'vitest';
import { closeRoot, inRoot, openRoot } from '#/kit/overlay/rootViews';
import { enterRoot, navigate } from './navigate';

vi.mock('@react-navigation/native', () => ({
  CommonActions: { navigate: (stack: string) => stack },
  StackActions: {},
}));

it('opens the next screen in the root view where the work was started, even if another one is in front', () => {
  const opened: string[] = [];
  const open = (name: string) => {
    const root = Symbol(name);
    const current = { isReady: () => true, dispatch: (stack: string) => opened.push(`${name}: ${stack}`) };
    openRoot(root);
    enterRoot(root, { current } as never);
    return root;
  };
  const form = open('form');
  open('notices');
  navigate('BookStack');
  inRoot(form, () => navigate('WalletStack'));
  closeRoot(form);
  navigate('FaceStack');
  expect(opened).toEqual(['notices: BookStack', 'form: WalletStack', 'notices: FaceStack']);
});
