import type { PDFDocumentLoadingTask, PDFDocumentProxy, RenderTask } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList } from 'react-native';
import type { PdfViewProps } from './pdfViewTypes';

/** Where the preview serves the files that the library loads by itself. */
const LIBRARY_FILES = '/preview/pdfjs';

export function PdfView({ url, ...events }: PdfViewProps) {
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const reportProgress = useEffectEvent(events.onProgress);
  const finish = useEffectEvent((loaded: PDFDocumentProxy) => {
    setDocument(loaded);
    events.onLoad();
  });
  const fail = useEffectEvent(({ name }: Error) => events.onFail(name === 'PasswordException'));

  useEffect(() => {
    let isCurrent = true;
    let task: PDFDocumentLoadingTask | undefined;
    async function open() {
      const { getDocument, GlobalWorkerOptions } = await import('pdfjs-dist/legacy/build/pdf.mjs');
      GlobalWorkerOptions.workerSrc = `${LIBRARY_FILES}/legacy/build/pdf.worker.min.mjs`;
      if (!isCurrent) return;
      task = getDocument({
        url,
        cMapUrl: `${LIBRARY_FILES}/cmaps/`,
        standardFontDataUrl: `${LIBRARY_FILES}/standard_fonts/`,
        wasmUrl: `${LIBRARY_FILES}/wasm/`,
      });
      task.onProgress = ({ loaded, total }: { loaded: number; total: number }) => reportProgress(loaded / total);
      const loaded = await task.promise;
      if (isCurrent) finish(loaded);
    }
    open().catch((error) => isCurrent && fail(error));
    return () => {
      isCurrent = false;
      void task?.destroy();
    };
  }, [url]);

  return (
    document && (
      <FlatList
        data={Array.from({ length: document.numPages }, (_, index) => index + 1)}
        keyExtractor={String}
        renderItem={({ item }) => <Page document={document} number={item} />}
        initialNumToRender={2}
        windowSize={5}
        style={{ flex: 1, backgroundColor: '#eee' }}
      />
    )
  );
}

function Page({ document, number }: { document: PDFDocumentProxy; number: number }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    let isCurrent = true;
    let drawing: RenderTask | undefined;
    async function draw() {
      const page = await document.getPage(number);
      if (!isCurrent || !canvas.current) return;
      const { width } = page.getViewport({ scale: 1 });
      // Twice the size on the screen, so that small print can be read.
      const viewport = page.getViewport({ scale: (canvas.current.clientWidth * 2) / width });
      canvas.current.width = viewport.width;
      canvas.current.height = viewport.height;
      drawing = page.render({ canvas: canvas.current, viewport });
      await drawing.promise;
    }
    draw().catch(() => {}); // cancelled, because the page has been scrolled out of sight
    return () => {
      isCurrent = false;
      drawing?.cancel();
    };
  }, [document, number]);

  const name = `第${number}页，共${document.numPages}页`;
  // A4 until the page has rendered.
  return (
    <canvas
      ref={canvas}
      role="img"
      aria-label={name}
      width={210}
      height={297}
      style={{ width: '100%', marginBottom: 10 }}
    />
  );
}
