import { useState } from 'react';
import { View } from 'react-native';
import { Loading } from '#/components/page/Loading';
import { PdfView } from '#/device/pdfView';
import { Empty, ErrorBlock } from '#/kit';
import { isUrl } from '#/utils/text';
import { findFileProblem } from './findFileProblem';
import { OfficeFile } from './OfficeFile';
import { PictureView } from './PictureView';
import { viewerOf } from './viewerOf';

type Props = {
  /** The file's address. Its server doesn't get the user's login. */
  url: string;
  /** "pdf" or "image", for an address without a known file extension. */
  type?: string;
  /** Shown if the file can't be shown and its server doesn't say why. */
  failure?: string;
};

/** Shows a PDF, an Office file or a picture in the size of its parent. */
export function FileView({ url, type, failure = '文件无法打开，可能已损坏或没有下载完整' }: Props) {
  const [attempt, setAttempt] = useState(0);
  const viewer = isUrl(url) ? viewerOf(url, type) : undefined;
  if (!viewer) return <Empty emptyText="该文件不支持预览，预览失败" />;
  const file = {
    // Phones can't open an address with spaces or non-ASCII characters.
    url: url.replace(/[^!-~]+/g, encodeURIComponent),
    failure,
    onRetry: () => setAttempt(attempt + 1),
  };
  const key = `${attempt} ${url}`;
  if (viewer === 'office') return <OfficeFile key={key} {...file} />;
  return <OwnFile key={key} {...file} isPdf={viewer === 'pdf'} isFirst={attempt === 0} />;
}

type OwnFileProps = { url: string; failure: string; onRetry: () => void; isPdf: boolean; isFirst: boolean };

/** A PDF or a picture, which the app shows without the Office viewer. */
function OwnFile({ url, failure, onRetry, isPdf, isFirst }: OwnFileProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  const [progress, setProgress] = useState(0);
  const [problem, setProblem] = useState<string>();
  const fail = async (message = failure) =>
    setProblem((await findFileProblem(url).catch(() => '网络连接失败，请检查网络')) ?? message);
  const events = { url, onLoad: () => setIsLoaded(true) };

  if (problem) return <ErrorBlock text={problem} onRetry={onRetry} />;
  return (
    <View style={{ flex: 1 }}>
      {isPdf ? (
        <PdfView
          {...events}
          cached={isFirst}
          onProgress={setProgress}
          onFail={(isLocked) => fail(isLocked ? '文件设有密码，无法预览' : undefined)}
        />
      ) : (
        <PictureView {...events} onFail={() => fail()} />
      )}
      {!isLoaded && <Loading loadText={loadingText(progress)} onRetry={onRetry} />}
    </View>
  );
}

/** Without a percentage if the size of the file isn't known. */
const loadingText = (progress: number) =>
  progress > 0 && progress <= 1 ? `加载中... ${Math.floor(progress * 100)}%` : undefined;
