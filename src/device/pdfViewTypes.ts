export type PdfViewProps = {
  url: string;
  /** Shows the cached copy, if there is one. */
  cached: boolean;
  /** `share`: how much has been loaded, from 0 to 1. */
  onProgress: (share: number) => void;
  onLoad: () => void;
  /** `isLocked`: the PDF needs a password. */
  onFail: (isLocked: boolean) => void;
};
