import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import type { Reloadable } from '#/components/requests/checkUnchanged';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { doseStatus } from '#/screens/medicine/doseStatus';
import { creatorRoles, type DoseRegistration, medicineDetailApi } from '#/screens/medicine/requests';
import { hasPermission } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { Decision } from './Decision';
import { DetailPage } from './DetailPage';
import { DoseToGive } from './DoseToGive';
import { OwnRegistration } from './OwnRegistration';

/** One registration, with what the user can do about it now. */
export function DetailScreen({ route }: ScreenProps<'MedicineStack', { registrationId: Id }>) {
  const { registrationId = '' } = route.params ?? {};
  const isOfStaff = userStore(isStaff);
  const request = useRequest(medicineDetailApi, [{ registrationId }]);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={request}>
        {(registration) =>
          isOfStaff && registration.status === doseStatus.accepted ? (
            <DoseToGive registration={registration} />
          ) : (
            <>
              <DetailPage registration={registration} />
              <Actions registration={registration} request={request} isOfStaff={isOfStaff} />
            </>
          )
        }
      </Loaded>
    </Container>
  );
}

type ActionsProps = {
  registration: DoseRegistration;
  request: Reloadable<DoseRegistration>;
  isOfStaff: boolean;
};

function Actions({ registration, request, isOfStaff }: ActionsProps) {
  if (registration.status !== doseStatus.waiting) return null;
  if (registration.userRole === (isOfStaff ? creatorRoles.staff : creatorRoles.parent))
    return <OwnRegistration registration={registration} />;
  if (isOfStaff && !hasPermission('dose_audit')) return null;
  return <Decision registration={registration} request={request} />;
}
