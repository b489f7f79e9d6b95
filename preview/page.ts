import type { Boot } from './boot.ts';
import { features } from './platform/features/index.ts';
import type { createPlatform } from './platform/index.ts';

const MAIN_APPLICATION_ID = 'com.kindergarten.school';

/** Returns the HTML for one address, whose parameters choose the build, the account and the world. */
export function pageOf(url: URL, platform: ReturnType<typeof createPlatform>, ports: { main: number; site: number }) {
  const params = url.searchParams;
  const name = params.get('world') || 'main';
  const { number, timeShift, accounts } = platform.world(
    name,
    params.get('scene') ?? undefined,
    params.get('time') ?? undefined,
  );
  const appParam = params.get('app');
  const account =
    accounts.find((each) => each.name === params.get('as')) ??
    accounts.find((each) => each.app === appParam) ??
    accounts.find((each) => each.name === 'parent');
  if (!account) throw new Error(`World ${name} has no accounts`);

  const app = appParam === 'parent' || appParam === 'teacher' ? appParam : account.app;
  const boot: Boot = {
    world: { name, number, timeShift },
    accounts,
    account,
    app,
    home: features.flatMap(({ home = [] }) => home).filter((entry) => !entry.for || entry.for === app),
    brand: params.get('brand') === '2' ? 2 : 1,
    os: params.get('os') === 'ios' ? 'ios' : 'android',
    ahead: Number(params.get('ahead')) || 0,
    settings: {},
  };
  const main = `http://localhost:${ports.main}`;
  const site = `http://localhost:${ports.site}`;
  // Other companies' pages. The app doesn't trust them, as their host isn't that of the brand's site.
  const foreignSite = `http://127.0.0.1:${ports.site}/${number}`;
  boot.settings = {
    os: boot.os,
    packageName: `${boot.brand === 1 ? MAIN_APPLICATION_ID : 'com.kindergarten.baby'}.${boot.app}`,
    apiTest: `${main}/${number}/test/api`,
    apiProd: `${main}/${number}/api`,
    siteTest: `${site}/${number}/test`,
    siteProd: `${site}/${number}`,
    helpUrl: foreignSite,
    officeViewerUrl: foreignSite,
    parcelTrackingUrl: foreignSite,
    batchExportUrl: `${site}/${number}`,
    qrCodeUrl: `${site}/${number}/codes`,
    mediaUrl: main,
    mediaHosts: [`127.0.0.1:${ports.main}`, `localhost:${ports.main}`, ...otherMediaHosts].join(),
    crashReports: `http://preview@localhost:${ports.main}/${number}`,
  };

  return `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
    <title>家园共育</title>
    <link rel="icon" href="/preview/icons/hibiscus.svg">
    <link rel="stylesheet" href="/preview/host.css">
    <script>window.boot = ${JSON.stringify(boot).replaceAll('<', '\\u003c')}</script>
  </head>
  <body><script src="/preview/host.js"></script></body>
</html>`;
}

const otherMediaHosts = [
  'video.media6.example',
  'media4.example',
  'media5.example',
  'media6.example',
  'media7.example',
  'media8.example',
  'media9.example',
];
