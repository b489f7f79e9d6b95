import { navigate } from '#/components/navigation/navigate';
import { FormItem, ListSection, TextItem } from '#/kit';
import { approveTeacher, teacherInfo } from '#/screens/contactList/requests/applicants';
import type { Id } from '#/services/serviceAddresses';
import { ApplicantGender } from './ApplicantGender';
import { ReviewPage } from './ReviewPage';
import { checkTeacher, emptyTeacher, teacherFields } from './reviewForm';
import { useReviewForm } from './useReviewForm';

export function StaffReview({ bizId }: { bizId: Id }) {
  const review = useReviewForm(bizId, {
    empty: emptyTeacher,
    record: { question: teacherInfo, args: [{ bizId }], read: teacherFields },
    check: checkTeacher,
    save: ({ classes, departments, ...form }) =>
      approveTeacher({ ...form, class_ids: classes.map(({ id }) => id), deptIds: departments.map(({ id }) => id) }),
  });
  const { form, change, text, problems } = review;

  const chooseDepartments = () =>
    navigate('CommonStack', {
      screen: 'SelectDepartmentScreen',
      params: { selectedData: form.departments, callback: (departments) => change({ departments }) },
    });
  const chooseClasses = () =>
    navigate('CommonStack', {
      screen: 'SelectClassScreen',
      params: {
        classDatas: form.classes.map(({ id }) => id),
        callback: (classes) => change({ classes: classes.map(({ id, name }) => ({ id, name })) }),
      },
    });

  return (
    <ReviewPage review={review}>
      <ListSection>
        <TextItem title="姓名" {...text('name')} placeholder="请填写姓名" maxLength={15} />
        <ApplicantGender gender={form.gender} onChange={(gender) => change({ gender })} />
        <TextItem
          title="手机号"
          {...text('mobile')}
          placeholder="请填写手机号"
          keyboardType="number-pad"
          maxLength={11}
        />
        <FormItem
          title="所属部门"
          problem={problems.departments}
          value={form.departments.map(({ name }) => name).join('、')}
          placeholder="请选择"
          onPress={chooseDepartments}
        />
        <FormItem
          title="任教班级"
          value={form.classes.map(({ name }) => name).join('、')}
          placeholder="请选择"
          onPress={chooseClasses}
        />
      </ListSection>
    </ReviewPage>
  );
}
