import { paperStyle } from './composedPages.ts';

/** `--head` and `--foot` leave room for the app's own controls above and below the page. */
export const albumStyle = `
  ${paperStyle}
  body { --head: 108px; --foot: 60px; overflow: hidden; }
  main { display: flex; place-items: stretch; gap: 0; height: 100vh; padding: 0; overflow: auto hidden; scroll-snap-type: x mandatory; }
  main > section { flex: 0 0 100%; display: grid; place-content: center; box-sizing: border-box; padding: var(--head) 0 var(--foot); scroll-snap-align: center; scroll-snap-stop: always; }
  main > section > .paper { width: min(100vw - 32px, (100vh - var(--head) - var(--foot)) * 670 / 948); border-radius: 10px; box-shadow: 0 4px 18px #5b4a3f24; }

  .cover { justify-content: flex-end; background: center / cover; }
  .cover div { width: 100%; max-width: none; padding: 5cqw 0 7cqw; background: #fffffff0; }
  .paper.cover h1 { margin: 0; padding: 0; background: none; font-size: 9cqw; letter-spacing: 2cqw; box-shadow: none; }
  .cover p { margin: 0 auto; }
  .title { justify-content: center; }
  .title h1 { font-size: 8cqw; }
  .paper.dense p { font-size: 3.3cqw; line-height: 1.5; }
  .paper .missing { color: #b9a99b; }
  dl { display: grid; grid-template-columns: auto auto; gap: 3cqw 6cqw; margin: 8cqw 0; font-size: 4.6cqw; text-align: left; }
  dt { color: #b08d72; }
  dd { margin: 0; }
  blockquote { width: 80cqw; min-height: 60cqw; max-height: 108cqw; overflow-y: auto; box-sizing: border-box; margin: 4cqw 0; padding: 4cqw 6cqw; border-radius: 5cqw; background: #ffffffb3; }
  table { position: relative; width: 86cqw; margin-bottom: 2cqw; padding: 1cqw 2cqw 1cqw 13cqw; border-radius: 3cqw; background: #ffffffb3; font-size: 3.2cqw; line-height: 1.5; text-align: left; }
  caption { position: absolute; left: 3cqw; top: 1.2cqw; color: #c36c38; font-size: 3.6cqw; font-weight: bold; }
  td:last-child { width: 11cqw; color: #ffb020; }

  .paper.records { justify-content: stretch; gap: 3cqw; padding: 6cqw; }
  .paper.records section { flex: 1; min-height: 0; flex-direction: column; align-items: stretch; gap: 1.5cqw; width: 100%; max-width: none; margin: 0; padding: 4cqw; }
  .paper.records h2 { margin: 0; }
  .paper.records small { color: #b08d72; font-size: 3.2cqw; }
  .paper.records p { flex: 0 1 auto; max-width: none; max-height: none; overflow-y: auto; font-size: 3.8cqw; }
  .files { flex: 1 1 40%; min-height: 0; display: grid; grid-template-columns: 1fr 1fr; grid-auto-rows: minmax(0, 1fr); gap: 2cqw; margin-top: 1.5cqw; }
  .files > :first-child:nth-last-child(odd) { grid-column: span 2; }
  section:only-child > .files:has(> :nth-child(2):last-child) { grid-template-columns: 1fr; }
  .files img { width: 100%; height: 100%; box-sizing: border-box; border-radius: 3cqw; }
  .files audio { width: 100%; align-self: center; }

  button { border: 0; outline: 0; background: none; color: inherit; font: inherit; }
  [data-url] { position: relative; min-width: 0; padding: 0; cursor: pointer; }
  button[data-url]::after { content: '▶'; position: absolute; inset: 0; width: 12cqw; height: 12cqw; margin: auto; border-radius: 50%; background: #0007; color: #fff; font-size: 5cqw; line-height: 12cqw; }
  .picking [data-record] { position: relative; cursor: pointer; outline: .8cqw dashed #4e78ff; }
  .picking [data-record]::after { content: '点击修改'; position: absolute; right: 4cqw; top: 4cqw; padding: 1cqw 3cqw; border-radius: 4cqw; background: #4e78ff; color: #fff; font-size: 3.4cqw; }

  footer { position: fixed; bottom: 28px; left: 50%; display: flex; align-items: center; gap: 8px; translate: -50%; color: #8a93a6; font-size: 13px; }
  footer button { width: 32px; height: 28px; font-size: 20px; line-height: 1; }
  footer button:disabled { opacity: .3; }
  dialog h1 { font-size: 16px; }
  dialog { width: 240px; max-height: 60vh; margin: auto auto auto 0; padding: 16px 20px; border: 0; border-radius: 0 16px 16px 0; }
  dialog::backdrop { background: #0006; }
  ol { margin: 8px 0 0; padding: 0; list-style: none; }
  li button { display: flex; justify-content: space-between; gap: 12px; width: 100%; padding: 9px 0; color: #333; font-size: 15px; text-align: left; }
  li span { color: #b3bac8; }

  @media print {
    body { overflow: visible; }
    main, main > section { display: block; height: auto; padding: 0; break-after: page; }
    main > section > .paper { width: 670px; border-radius: 0; box-shadow: none; }
    footer, audio { display: none; }
  }`;
