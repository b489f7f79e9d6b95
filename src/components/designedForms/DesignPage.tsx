import { usePage } from '#/components/navigation/usePage';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { KeyboardArea } from '#/kit';

type Props = {
  link: string;
  /** The question before the user leaves an unfinished design. */
  unsaved: string;
  /** Goes to the forms of the school. */
  goHome: () => void;
  onMessage: (message: Record<string, unknown>) => void;
};

/** The designer of forms on the mobile site, with a header of its own. */
export function DesignPage({ link, unsaved, goHome, onMessage }: Props) {
  const page = usePage();
  // The page says how many screens to go back: 1 to the screen that opened it, 2 once the design is published.
  const handleMessage = (message: Record<string, unknown>) => {
    if (message.goBack === 1) page.close();
    if (message.goBack === 2) page.close(goHome);
    onMessage(message);
  };
  return (
    <Container hasHeader={false}>
      <KeyboardArea>
        <HostedPage link={link} token="address" hasOwnHeader cached unsaved={unsaved} onMessage={handleMessage} />
      </KeyboardArea>
    </Container>
  );
}
