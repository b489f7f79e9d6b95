export type PdfViewProps = {
  url: string;
  /** Shows the copy that the phone has kept, where there is one. */
  cached: boolean;
  /** How much has come, from 0 to 1. */
  onProgress: (share: number) => void;
  onLoad: () => void;
  /** `isLocked`: it opens with a password only. */
  onFail: (isLocked: boolean) => void;
};
