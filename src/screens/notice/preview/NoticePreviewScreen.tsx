import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { NoticePage } from '#/screens/notice/NoticePage';
import { startNotice } from '#/screens/notice/noticeForm';
import { type NoticePreviewMessage, previewMessage } from '#/screens/notice/pageMessages';
import type { NoticeForm } from '#/screens/notice/requests/notices';
import { BackgroundSetting } from './BackgroundSetting';
import { type BackgroundChoice, useBackgroundChoice } from './backgroundChoice';
import { usePublishing } from './usePublishing';

/** `initialForm`: the form when the editor opened. */
type Params = { formData: NoticeForm; initialForm: NoticeForm };

/** Shows a notice as its recipients will see it, lets the user choose background and music, and publishes it. */
export function NoticePreviewScreen({ route, navigation }: ScreenProps<'NoticeStack', Params>) {
  const [form, setForm] = useState(() => route.params?.formData ?? startNotice(1));
  const [chosenBackground, setChosenBackground] = useState<NoticePreviewMessage>({});
  const choose = (choice: BackgroundChoice) => {
    if ('backgroundId' in choice) {
      const { backgroundId, bgColor, headerPic, bottomPic } = choice;
      setForm((before) => ({ ...before, backgroundId }));
      setChosenBackground({ bgColor, header: headerPic, bottom: bottomPic });
    } else if (choice.musicId) {
      const { musicId } = choice;
      setForm((before) => ({ ...before, musicId }));
    }
  };
  useBackgroundChoice(choose);

  const { publish, wasSent } = usePublishing(navigation, route.params?.initialForm);
  useHeaderButton('完成', () => void publish(form), { disabled: wasSent });

  return (
    <Container>
      <NoticePage
        message={{ ...previewMessage(form), ...chosenBackground }}
        link={form.type === 2 ? form.content : undefined}
      />
      {form.type === 1 && <BackgroundSetting />}
    </Container>
  );
}
