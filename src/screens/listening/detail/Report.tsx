import { EditableText } from '#/components/editing/EditableText';
import { EditCard } from '#/components/editing/EditCard';
import type { Edits } from '#/components/editing/edits';
import { useCardEdit } from '#/components/editing/useCardEdit';
import { useAnswers } from '#/components/requests/useAnswers';
import { getListeningDetail, updateListeningContent } from '#/screens/listening/requests';
import type { Id } from '#/services/serviceAddresses';
import { Title } from './Title';

type Props = { listeningId: Id; summaryContents: string; edits: Edits; isOwn: boolean };

/** What the platform has written about the talk; its teacher corrects it. */
export function Report({ listeningId, summaryContents, edits, isOwn }: Props) {
  const { ask, mend } = useAnswers();
  const edit = useCardEdit(edits, 'report', {
    stored: { summaryContents },
    check: (typed) => (typed.summaryContents.trim() ? undefined : '不能为空'),
    async readAgain() {
      const latest = await ask(getListeningDetail, { listeningId });
      return { summaryContents: latest.summaryContents ?? '' };
    },
    async save(typed) {
      await updateListeningContent({ listeningId, summaryContent: typed.summaryContents });
      mend(getListeningDetail, (detail, [asked]) =>
        asked.listeningId === listeningId ? { ...detail, ...typed } : detail,
      );
    },
  });
  return (
    <EditCard head={<Title text="倾听内容：" />} edit={isOwn ? edit : undefined}>
      <EditableText multiline aria-label="倾听内容" {...edit.text('summaryContents')} />
    </EditCard>
  );
}
