import { useRef } from 'react';
import { usePictureEditing } from '#/components/media/upload/usePictureEditing';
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
  /** Teachers can write one review for several children. */
  studentIds: Id[];
  /** Staff write about the kindergarten, parents about home. */
  behaveType: number;
  /** Change a stored review instead of writing a new one. */
  isEdit?: boolean;
};

/** A review while it is being written. */
export function useReviewForm({ periodId, studentIds, behaveType, isEdit = false }: ReviewSubject) {
  const [studentId = ''] = studentIds;
  const periodItems = useRequest(getCheckList, [{ periodId }]);
  const itemsOf = ({ items }: ReviewForm) => (items.length > 0 ? items : periodItems.data);
  const sendsAfterSaving = useRef(false);
  const lostTexts = useRef<string[]>([]);

  /** Stores the review. A new review never overwrites another one, except its own earlier attempt whose answer was lost. */
  const saveReview = async (body: WrittenReview) => {
    const [stored] = lostTexts.current.length > 0 ? await getCommentDetail({ periodId, studentId, behaveType }) : [];
    const isStored = isEdit || (stored !== undefined && lostTexts.current.includes(stored.content));
    try {
      await (isStored ? updateComment(body) : createComment(body));
    } catch (error) {
      if (error instanceof LostAnswer) lostTexts.current.push(body.content);
      throw error;
    }
  };

  const photos = usePictureEditing({ module: 'communicationBook', max: 9 }, (edit) =>
    change((review) => ({ photos: edit(review.photos) })),
  );
  const { isUploading } = photos;
  const { record, form, change, submit, isBusy } = useRecordForm({
    empty: blankReview,
    record: isEdit
      ? { question: getCommentDetail, args: [{ periodId, studentId, behaveType }], read: formOf }
      : undefined,
    check: ({ content }) => (content.trim() ? undefined : '请填写评语'),
    save: async (review) => {
      const isSent = sendsAfterSaving.current;
      await saveReview({ periodId, ...bodyOf(review, itemsOf(review)), ...(behaveType !== AT_HOME && { studentIds }) });
      Analytics.track(isEdit ? 'contactbook_Revise_click' : 'contactbook_save_click');
      if (!isSent) return isEdit ? '修改成功' : '保存成功';
      // The review is saved at this point. If sending fails, the user has seen the error, and the review stays unsent.
      return batchSend({ periodId, studentIds }).then(
        () => '发送成功',
        () => '',
      );
    },
    unsaved: '点评尚未保存',
    isUploading,
    success: (message) => message,
    closes: true,
  });

  return {
    record,
    form,
    change,
    /** The request for the items to rate, for `Loaded`. */
    items: { ...periodItems, data: itemsOf(form) },
    /** For a `PictureGrid`. */
    photos,
    isBusy: isBusy || isUploading,
    /** Saves the review; with `isSent`, also sends it to the families. */
    save(isSent: boolean) {
      sendsAfterSaving.current = isSent;
      void submit();
    },
  };
}
