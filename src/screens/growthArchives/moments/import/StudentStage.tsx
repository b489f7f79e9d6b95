import { useStore } from 'zustand';
import { commonImages } from '#/assets/images/common';
import { StudentTickList } from '#/components/choosing/StudentTickList';
import { useStudentTicks } from '#/components/choosing/useStudentTicks';
import type { MediaResource } from '#/components/media/mediaResource';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { BottomBar } from '#/components/page/BottomBar';
import { Loading } from '#/components/page/Loading';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import { Button, toast } from '#/kit';
import { batchAddActivityToStudent, studentListByActivity } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';

type Props = { momentId: Id; archivesMedia: MediaResource[] };

/** Chooses the children whose archives get a moment. Children who already have it are ticked at first. */
export function StudentStage(props: Props) {
  const imported = useRequest(studentListByActivity, [props.momentId], { hold: 'page' });
  useGradeClasses(); // starts loading the list of children at the same time
  if (!imported.data && !imported.hasFailed) return <Loading />;
  return <Students {...props} imported={imported.data} />;
}

function Students({ momentId, archivesMedia, imported }: Props & { imported?: Id[] }) {
  const choice = useStudentTicks(imported);
  const hasPictures = archivesMedia.some(({ resourceType }) => resourceType === 1);
  const isTicked = useStore(choice.ticks, (ticks) => ticks !== choice.ticks.getInitialState());
  // The user can't go back from here to the pictures: leaving discards the chosen pictures, too.
  useUnsavedChanges(hasPictures || isTicked, '动态尚未导入');
  const importing = useAction(
    (studentId: Id[]) => batchAddActivityToStudent({ actionId: momentId, studentId, archivesMedia }),
    { success: '添加成功', closes: true, closeAfter: 500, creates: true },
  );
  const send = () => {
    const chosen = choice.chosen();
    if (chosen.length > 0) void importing.run(chosen);
    else toast.middle('请至少选择一个孩子');
  };
  // Named without their grades, and without the numbers of children.
  const classes = choice.classes.map((row) => ({ ...row, className: row.name, activation: undefined }));
  return (
    <>
      <StudentTickList choice={{ ...choice, classes }} picture={commonImages.defaultAvatar} />
      <BottomBar>
        <Button size="large" title="确定" loading={importing.isBusy} onPress={send} />
      </BottomBar>
    </>
  );
}
