import { DesignedForm } from '#/components/forms/DesignedForm';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturn } from '#/components/navigation/useReturn';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { type CustomForm, changeFormStatus, deleteForm, getFormInfo } from '#/screens/form/requests';
import { webUrl } from '#/services/serviceAddresses';

/** A form as its users see it, to be changed, switched off, deleted or shared. */
export function FormDetailScreen({ route, navigation }: ScreenProps<'FormStack', CustomForm>) {
  const { instanceId = '' } = route.params ?? {};
  const form = useRequest(getFormInfo, [instanceId], { when: instanceId !== '' });
  useReturn(form.reload);
  const { instanceName, iconUrl, status } = { ...route.params, ...form.data };
  return (
    <Container>
      <DesignedForm
        link={webUrl`/form/preview?instanceId=${instanceId}`}
        status={status}
        edit={() => navigation.navigate('FormDesignScreen', { instanceId })}
        enable={() => changeFormStatus({ id: instanceId, status: 1 })}
        disable={() => changeFormStatus({ id: instanceId, status: 0 })}
        remove={() => deleteForm(instanceId)}
        share={() => navigation.navigate('ShareScreen', { instanceId, instanceName, iconUrl })}
      />
    </Container>
  );
}
