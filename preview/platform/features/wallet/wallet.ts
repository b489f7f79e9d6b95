import { perWorld } from '../../core/world.ts';
import { makeWallet } from './seeds.ts';

export const wallet = perWorld(makeWallet);
