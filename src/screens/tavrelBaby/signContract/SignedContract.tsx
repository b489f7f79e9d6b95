import { StoredPdf } from '#/components/documents/StoredPdf';

/** A contract that has been signed, by its stored file. */
export const SignedContract = ({ url }: { url: string }) => (
  <StoredPdf url={url} title="栖果智校服务合同" exporting="导出PDF" copying="复制导出地址" />
);
