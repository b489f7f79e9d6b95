/*
 * Builds the empty preview page: two hidden pictures, places for title, sender, time and text, a
 * hidden music button and a looping audio element. The browser script finds these by tag or id and
 * fills them in, so renaming one here means changing the script too.
 */
import type { World } from '../../../core/world.ts';
import { lineIcon } from '../../../site/lineIcon.ts';
import { richTextStyle, scriptTag, sitePage } from '../../../site/page.ts';

/** A notice as its readers see it. The app sends the page its content. */
export const previewPage = (world: World) => sitePage(world, '通知', body(world));

/**
 * The automatic top margin pushes the lower picture to the bottom of the screen when a notice is
 * short. The button turns while its label starts with 暂停, which the script sets during playback.
 */
const body = (world: World) => `
<style>
  ${richTextStyle}
  body { display: flex; flex-direction: column; min-height: 100vh; background: #fff; }
  #head, #foot { width: 100%; margin: 0; border-radius: 0; }
  #foot { margin-top: auto; }
  section { padding: 20px 16px 24px; }
  h1 { font-size: 22px; line-height: 1.4; }
  footer { display: flex; gap: 12px; margin: 8px 0 16px; color: #8a93a6; font-size: 14px; }
  address { font-style: normal; }
  button { position: fixed; top: 12px; right: 12px; width: 40px; height: 40px; padding: 10px; border: 0; border-radius: 50%; background: #fffc; color: #4e78ff; box-shadow: 0 1px 6px #0002; }
  button[aria-label^=暂停] { animation: turn 6s linear infinite; }
  svg { display: block; }
  [hidden] { display: none; }
  @keyframes turn { to { rotate: 1turn; } }
</style>
<img id="head" alt="" hidden>
<section><h1></h1><footer><address></address><time></time></footer><article></article></section>
<img id="foot" alt="" hidden>
<button hidden aria-label="播放音乐">${lineIcon('music-notes')}</button>
<audio loop></audio>
${scriptTag(world, 'notice/preview')}`;
