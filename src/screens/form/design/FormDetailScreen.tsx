import { useState } from 'react';
import { commonImages } from '#/assets/images/common';
import { FormPage } from '#/components/forms/FormPage';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturn } from '#/components/navigation/useReturn';
import { BarAction } from '#/components/page/BarAction';
import { Container } from '#/components/page/Container';
import { DesignBar } from '#/components/page/DesignBar';
import { useRequest } from '#/components/requests/useRequest';
import { type CustomForm, changeFormStatus, deleteForm, getFormInfo } from '#/screens/form/requests';
import { webUrl } from '#/services/serviceAddresses';

/** A form as its users see it, to be changed, switched off, deleted or shared. */
export function FormDetailScreen({ route, navigation }: ScreenProps<'FormStack', CustomForm>) {
  const { instanceId = '' } = route.params ?? {};
  const form = useRequest(getFormInfo, [instanceId], { when: instanceId !== '' });
  const { instanceName, iconUrl, status } = { ...route.params, ...form.data };
  const [switched, setSwitched] = useState<boolean>();
  const isEnabled = switched ?? status === 1;
  const [visit, setVisit] = useState(0);
  // The designer may have changed it.
  useReturn(() => {
    setVisit(visit + 1);
    void form.reload();
  });

  const turn = (next: 0 | 1) => () => changeFormStatus({ id: instanceId, status: next });
  return (
    <Container>
      <FormPage key={visit} link={webUrl`/form/preview?instanceId=${instanceId}`} />
      <DesignBar
        isEnabled={isEnabled}
        onSwitched={setSwitched}
        edit={() => navigation.navigate('FormDesignScreen', { instanceId })}
        enable={turn(1)}
        disable={turn(0)}
        remove={() => deleteForm(instanceId)}
      >
        {isEnabled && (
          <BarAction
            title="分享"
            icon={commonImages.shareIcon}
            onPress={() => navigation.navigate('ShareScreen', { instanceId, instanceName, iconUrl })}
          />
        )}
      </DesignBar>
    </Container>
  );
}
