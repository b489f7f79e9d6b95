import { element } from './dom.ts';

type Options = { mediaType?: string; maxSelectedAssets?: number; singleSelectedMode?: boolean };

/** The host's media picker takes files from the computer. Closing it without a choice fails, as on a phone. */
export async function pickMedia(options: Options) {
  const input = element('input', {
    type: 'file',
    accept: options.mediaType === 'video' ? 'video/*' : 'image/*',
    multiple: !options.singleSelectedMode && options.maxSelectedAssets !== 1,
    'aria-label': '选择文件',
    class: 'picker',
  });
  document.body.append(input);
  try {
    await new Promise<void>((done, fail) => {
      input.addEventListener('change', () => done());
      input.addEventListener('cancel', () => fail(new Error('User cancelled')));
      input.click();
    });
  } finally {
    input.remove();
  }
  return Array.from(input.files ?? [])
    .slice(0, options.singleSelectedMode ? 1 : options.maxSelectedAssets)
    .map((file) => {
      const path = URL.createObjectURL(file);
      return { path, realPath: path, fileName: file.name, mime: file.type, size: file.size };
    });
}
