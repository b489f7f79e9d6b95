// Prepares a fresh clone. Has to run on any Node that the machine has, and to be fast if nothing is missing.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

process.chdir(dirname(dirname(fileURLToPath(import.meta.url))));

if (!hasPackages()) {
  console.log('Installing packages (about a minute) …');
  execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit' });
}

const { drawPictures } = await import('./pictures/drawPictures.mjs');
await drawPictures();
const { drawIcons } = await import('./pictures/drawIcons.mjs');
drawIcons();

if (process.argv.includes('--browser')) prepareBrowser();

/** Compares the installed versions with the lock file, not the files' dates, which change with each checkout. */
function hasPackages() {
  const packagesOf = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});
  const installed = packagesOf('node_modules/.package-lock.json');
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  );
}

function prepareBrowser() {
  const has = (command, ...args) => spawnSync(command, args, { stdio: 'ignore' }).status === 0;
  const missing = [];
  const browsers = ['chromium-headless-shell', 'chromium'];
  if (!process.env.CHROMIUM && !browsers.some((name) => has('which', name))) missing.push('chromium-headless-shell');
  if (process.platform === 'linux' && !spawnSync('fc-list', [':lang=zh']).stdout?.length)
    missing.push('fonts-noto-cjk');
  if (missing.length === 0) return;
  if (process.getuid?.() === 0 && has('apt-get', '--version')) {
    console.log(`Installing ${missing.join(' and ')} …`);
    const apt = (...args) => spawnSync('apt-get', args, { stdio: ['ignore', 'ignore', 'inherit'] }).status === 0;
    if (apt('update', '-q') && apt('install', '-qy', '--no-install-recommends', ...missing)) return;
  }
  // If nothing can be installed for the whole machine, as on a Mac, Playwright installs a browser of its own.
  const playwright = ['install', '--only-shell', 'chromium'];
  if (missing[0] === browsers[0] && spawnSync('playwright', playwright, { stdio: 'inherit' }).status === 0)
    missing.shift();
  if (missing.length === 0) return;
  console.error(
    `Please install ${missing.join(' and ')}, then run this again. If Chromium is in another place, set the variable CHROMIUM to its path.`,
  );
  process.exit(1);
}
