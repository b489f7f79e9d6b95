import { FileView } from '#/components/media/fileView/FileView';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';

type Params = {
  /** Its address. */
  file: string;
  /** Its kind, as `fileIconFilter` has it. */
  fileType: string;
};

/** Shows one file. */
export function FilePrViewScreen({ route }: ScreenProps<'DiscoverStack', Params>) {
  const { file = '', fileType } = route.params ?? {};
  return (
    <Container>
      <FileView url={file} type={fileType} />
    </Container>
  );
}
