/*
 * Hands the file and type from the route's params to FileView.
 */
import { FileView } from '#/components/media/fileView/FileView';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';

type Params = {
  /** The file's URL. */
  file: string;
  /** The file's type, as `fileIconFilter` returns it. */
  fileType: string;
};

export function FilePrViewScreen({ route }: ScreenProps<'DiscoverStack', Params>) {
  // Without params the URL becomes an empty string, while `fileType` stays undefined.
  const { file = '', fileType } = route.params ?? {};
  return (
    <Container>
      <FileView url={file} type={fileType} />
    </Container>
  );
}
