import { randomBytes } from 'node:crypto';
import { perWorld, type World } from '../core/world.ts';

/** How a user is signed in, and which of their children the host follows; without one it is the eldest. */
type Login = { token: string; childId?: number };

const logins = perWorld(() => new Map<string, Login>());

/** The login of the account of that name. */
export function loginOf(world: World, name: string): Login {
  const known = logins(world).get(name) ?? { token: newToken(world) };
  logins(world).set(name, known);
  return known;
}

/** Signs the same user in again: the token before is worth nothing from now on. */
export function renewLogin(world: World, name: string) {
  loginOf(world, name).token = newToken(world);
}

/** Tokens are true secrets, so that a test can prove that no log holds them. */
const newToken = (world: World) => `token-${world.number}-${randomBytes(24).toString('base64url')}`;
