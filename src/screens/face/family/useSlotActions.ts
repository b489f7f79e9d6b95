import { useNavigation } from '@react-navigation/native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { push } from '#/components/navigation/navigate';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { confirm } from '#/kit';
import { delFace, type FaceSlot } from '#/screens/face/requests';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';

type Options = {
  studentId: Id;
  studentName: string;
  /** The child has to have a card before a face can be added. */
  needsCard: boolean;
  /** Calls `run` if the user has agreed to face recognition. */
  runIfAgreed: (run: () => void) => void;
};

export type SlotActions = ReturnType<typeof useSlotActions>;

/** What can be done with the faces of a child's family. */
export function useSlotActions({ studentId, studentName, needsCard, runIfAgreed }: Options) {
  const navigation = useNavigation<Navigation<'FaceStack'>>();

  const photograph = ({ id, name, isStudentSelf }: FaceSlot) =>
    navigation.navigate('FaceCaseScreen', {
      studentId,
      studentName,
      relation: name,
      isStudentSelf,
      ...(id && { resetFace: true, faceId: id }),
    });
  const bindCard = () => {
    if (isTeacher) push('ContactStack', { screen: 'AddEditStudentScreen', params: { studentId } });
    else navigation.navigate('BindCardScreen');
  };
  const add = (slot: FaceSlot) => {
    if (needsCard) return void confirm({ content: '需要先绑定考勤卡', confirmText: '去绑卡', onConfirm: bindCard });
    runIfAgreed(() => {
      Analytics.track('faceInput_add_click');
      photograph(slot);
    });
  };
  const removal = useAction(
    async ({ id, name, isStudentSelf }: FaceSlot) => {
      if (!id) return false;
      await delFace({ faceId: id, studentId, relation: name, isStudentSelf });
    },
    {
      confirms: { title: '提示', content: '删除后不可恢复，确定要删除？' },
      next: () => Analytics.track('faceInput_confirmDelete_click'),
    },
  );

  return {
    /** Opens the preview of the face, or adds a face if there is none. */
    open: (slot: FaceSlot) => (slot.id ? ImagePreview.show({ images: [{ url: slot.faceUrl }] }) : add(slot)),
    /** Takes another photo for the face, or the first one. */
    upload: (slot: FaceSlot) => (slot.id ? photograph(slot) : add(slot)),
    remove: (slot: FaceSlot) => void removal.run(slot),
  };
}
