import { cleanHtml } from '#/utils/cleanHtml';
import { html } from '#/utils/html';

/** An HTML page with a product's description, as wide as the phone. */
export const descriptionPage = (description: string) =>
  String(html`<style>
body { margin: 0; padding: 0 15px 15px; font: 15px/1.6 system-ui, sans-serif; color: #333; overflow-wrap: anywhere; }
body * { box-sizing: border-box; max-width: 100%; }
img { height: auto; }
</style>
${cleanHtml(description)}`);

/** Sends the screen messages `{type, data}`: the page's pictures, its height, and the index of a tapped picture. */
export const descriptionScript = `
const post = (type, data) => ReactNativeWebView.postMessage(JSON.stringify({ type, data }));
const pictures = [...document.images];
pictures.forEach((picture, index) => picture.addEventListener('click', () => post('viewImage', String(index))));
const measure = () => {
  post('getImages', JSON.stringify(pictures.map(({ src }) => src)));
  post('height', String(document.documentElement.scrollHeight));
};
if (document.readyState === 'complete') measure();
else addEventListener('load', measure);
`;
