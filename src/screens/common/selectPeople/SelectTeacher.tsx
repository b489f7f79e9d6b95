import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { getStaffsList } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { PeoplePicker } from './PeoplePicker';
import type { PickerPerson } from './peopleSections';

type Params = {
  /** Ids of the staff who are shown as chosen. */
  teacherDatas: Id[];
  callback: (staff: PickerPerson[]) => void;
};

export function SelectTeacher({ route }: ScreenProps<'CommonStack', Params>) {
  const { teacherDatas = [], callback } = route.params ?? {};
  const staff = useRequest(getStaffsList, []);
  return (
    <Container>
      <PeoplePicker
        people={staff.data}
        request={staff}
        chosenIds={teacherDatas}
        allTitle="全部老师"
        onConfirm={(chosen) => callback?.(chosen)}
      />
    </Container>
  );
}
