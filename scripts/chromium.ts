import { execFileSync } from 'node:child_process';

/** The browser of the machine: journeys and measurements bring none of their own. */
export const chromium = process.env.CHROMIUM ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
