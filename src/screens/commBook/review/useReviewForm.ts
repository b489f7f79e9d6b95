import { useRef } from 'react';
import { usePictureEditing } from '#/components/media/upload/usePictureEditing';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { AT_HOME } from '#/screens/commBook/kinds';
import {
  batchSend,
  createComment,
  getCheckList,
  getCommentDetail,
  updateComment,
  type WrittenReview,
} from '#/screens/commBook/requests/reviews';
import { Analytics } from '#/services/analytics/Analytics';
import { LostAnswer } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { blankReview, bodyOf, formOf, type ReviewForm } from './reviewForm';

export type ReviewSubject = {
  periodId: Id;
  /** Teachers can write the same about several children. */
  studentIds: Id[];
  /** Staff write about the kindergarten, parents about home. */
  behaveType: number;
  /** Changes a review that is kept. */
  isEdit?: boolean;
};

/** A review while it is being written. */
export function useReviewForm({ periodId, studentIds, behaveType, isEdit = false }: ReviewSubject) {
  const [studentId = ''] = studentIds;
  const ofPeriod = useRequest(getCheckList, [{ periodId }]);
  const itemsOf = ({ items }: ReviewForm) => (items.length > 0 ? items : ofPeriod.data);
  const isToBeSent = useRef(false);
  const lost = useRef<string[]>([]);

  /** A new review takes the place of no other. One that got through, though its answer was lost, is corrected instead. */
  const keep = async (body: WrittenReview) => {
    const [stored] = lost.current.length > 0 ? await getCommentDetail({ periodId, studentId, behaveType }) : [];
    const isThere = isEdit || (stored !== undefined && lost.current.includes(stored.content));
    try {
      await (isThere ? updateComment(body) : createComment(body));
    } catch (error) {
      if (error instanceof LostAnswer) lost.current.push(body.content);
      throw error;
    }
  };

  const { record, form, change, submit, isBusy, isChanged } = useRecordForm({
    empty: blankReview,
    record: isEdit
      ? { question: getCommentDetail, args: [{ periodId, studentId, behaveType }], read: formOf }
      : undefined,
    check: ({ content }) => (content.trim() ? undefined : '请填写评语'),
    save: async (review) => {
      const isSent = isToBeSent.current;
      await keep({ periodId, ...bodyOf(review, itemsOf(review)), ...(behaveType !== AT_HOME && { studentIds }) });
      Analytics.track(isEdit ? 'contactbook_Revise_click' : 'contactbook_save_click');
      if (!isSent) return isEdit ? '修改成功' : '保存成功';
      // It is kept by now. Where the sending fails, which the user has heard, it waits in the list of the unsent.
      return batchSend({ periodId, studentIds }).then(
        () => '发送成功',
        () => '',
      );
    },
    success: (words) => words,
    closes: true,
  });
  const photos = usePictureEditing({ module: 'communicationBook', most: 9 }, (edit) =>
    change((review) => ({ photos: edit(review.photos) })),
  );
  const { isUploading } = photos;
  useUnsavedChanges(isChanged || isUploading, '点评尚未保存');

  return {
    record,
    form,
    change,
    /** What is rated, for `Loaded`. */
    items: { ...ofPeriod, data: itemsOf(form) },
    /** For a `PictureGrid`. */
    photos,
    isBusy: isBusy || isUploading,
    /** Keeps it; the families get it with `isSent`. */
    save(isSent: boolean) {
      isToBeSent.current = isSent;
      void submit();
    },
  };
}
