import { EditableText } from '#/components/editing/EditableText';
import { EditCard } from '#/components/editing/EditCard';
import type { Edits } from '#/components/editing/edits';
import { useCardEdit } from '#/components/editing/useCardEdit';
import { updateListeningContent } from '#/screens/listening/requests';
import type { Id } from '#/services/serviceAddresses';
import { Title } from './Title';
import { useStoredDetail } from './useStoredDetail';

type Props = { listeningId: Id; summaryContents: string; edits: Edits; isOwn: boolean };

/** The platform's report about the talk; the record's teacher can correct it. */
export function Report({ listeningId, summaryContents, edits, isOwn }: Props) {
  const { loadLatest, applyEdit } = useStoredDetail(listeningId);
  const edit = useCardEdit(edits, 'report', {
    stored: { summaryContents },
    check: (typed) => (typed.summaryContents.trim() ? undefined : '不能为空'),
    loadLatest: async () => ({ summaryContents: (await loadLatest()).summaryContents ?? '' }),
    async save(typed) {
      await updateListeningContent({ listeningId, summaryContent: typed.summaryContents });
      applyEdit((detail) => ({ ...detail, ...typed }));
    },
  });
  return (
    <EditCard head={<Title text="倾听内容：" />} edit={isOwn ? edit : undefined}>
      <EditableText multiline aria-label="倾听内容" {...edit.text('summaryContents')} />
    </EditCard>
  );
}
