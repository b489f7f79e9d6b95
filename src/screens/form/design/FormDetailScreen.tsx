import { DesignedForm } from '#/components/designedForms/DesignedForm';
import { useDesign } from '#/components/designedForms/useDesign';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { type CustomForm, changeFormStatus, deleteForm, getForm } from '#/screens/form/requests';
import { webUrl } from '#/services/serviceAddresses';

/** The preview of a form, with buttons to edit, switch off, delete or share it. */
export function FormDetailScreen({ route, navigation }: ScreenProps<'FormStack', CustomForm>) {
  const { instanceId = '' } = route.params ?? {};
  const { design, isDeleted } = useDesign(getForm, [{}], {
    isShown: (form) => String(form.instanceId) === String(instanceId),
    initial: route.params,
  });
  const { instanceName, iconUrl, status } = design;
  return (
    <Container>
      <DesignedForm
        link={webUrl`/form/preview?instanceId=${instanceId}`}
        status={status}
        isDeleted={isDeleted}
        edit={() => navigation.navigate('FormDesignScreen', { instanceId })}
        enable={() => changeFormStatus({ id: instanceId, status: 1 })}
        disable={() => changeFormStatus({ id: instanceId, status: 0 })}
        remove={() => deleteForm(instanceId)}
        share={() => navigation.navigate('ShareScreen', { instanceId, instanceName, iconUrl })}
      />
    </Container>
  );
}
