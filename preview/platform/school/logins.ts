import { randomBytes } from 'node:crypto';
import { perWorld, type World } from '../core/world.ts';

/** A user's token, and the child that is chosen in the host: without `childId` the first one. */
type Login = { token: string; childId?: number };

const logins = perWorld(() => new Map<string, Login>());

export function loginOf(world: World, name: string): Login {
  const login = logins(world).get(name) ?? { token: newToken(world) };
  logins(world).set(name, login);
  return login;
}

/** Gives the account a new token; the old one is invalid from now on. */
export function renewLogin(world: World, name: string) {
  loginOf(world, name).token = newToken(world);
}

/** Tokens are long and random, so that a test can prove that no log contains one. */
const newToken = (world: World) => `token-${world.number}-${randomBytes(24).toString('base64url')}`;
