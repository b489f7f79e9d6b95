import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { ListRow, ListSection, pickDate, TextItem } from '#/kit';
import { secondsOf } from '#/screens/contactList/fields/days';
import { approveStudent, studentInfo } from '#/screens/contactList/requests/applicants';
import { getSchoolRole } from '#/screens/contactList/requests/staff';
import type { Id } from '#/services/serviceAddresses';
import { useToday } from '#/services/useToday';
import { dayOf, startDay } from '#/utils/dates';
import { ApplicantGender } from './ApplicantGender';
import { ReviewPage } from './ReviewPage';
import { checkChild, childFields, emptyChild, withPhoneNumber } from './reviewForm';
import { useReviewForm } from './useReviewForm';

export function ChildReview({ bizId }: { bizId: Id }) {
  const relations = useRequest(getSchoolRole, []);
  return <Loaded request={relations}>{(list) => <ChildForm bizId={bizId} relations={list} />}</Loaded>;
}

type Props = { bizId: Id /** The relations that a family can have. */; relations: { id: Id; name: string }[] };

function ChildForm({ bizId, relations }: Props) {
  const review = useReviewForm(bizId, {
    empty: emptyChild,
    record: { question: studentInfo, args: [{ bizId }], read: (applicant) => childFields(relations, applicant) },
    check: checkChild,
    save: ({ family, ...form }) =>
      approveStudent({ ...form, parents: withPhoneNumber(family).map(({ id, mobile }) => ({ mobile, relation: id })) }),
  });
  const { form, change, text } = review;

  const chooseBirthday = async () => {
    const day = await pickDate({ title: '出生日期', value: startDay(form.birthday) });
    if (day) change({ birthday: secondsOf(day) });
  };

  return (
    <ReviewPage review={review}>
      <ListSection>
        <TextItem title="姓名" {...text('name')} placeholder="请填写姓名" maxLength={15} />
        <ApplicantGender gender={form.gender} onChange={(gender) => change({ gender })} />
        <ListRow title="出生日期" value={dayOf(form.birthday)} placeholder={useToday()} onPress={chooseBirthday} />
        <ListRow title="班级" value={form.className} />
      </ListSection>
      <ListSection title="宝贝亲友团">
        {form.family.map((relative) => (
          <TextItem
            key={relative.id}
            title={relative.name}
            value={relative.mobile}
            onChangeText={(mobile) =>
              change(({ family }) => ({
                family: family.map((one) => (one.id === relative.id ? { ...one, mobile } : one)),
              }))
            }
            placeholder="请输入手机号"
            keyboardType="number-pad"
            maxLength={11}
          />
        ))}
      </ListSection>
    </ReviewPage>
  );
}
