import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StartList } from '#/components/designedForms/StartList';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { iconOf } from '#/screens/workflow/models/modelLists';
import { getMyApproval } from '#/screens/workflow/requests/models';
import { reportUMeng } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';

/** What the user can apply for. */
export function SubmitIndexScreen({ navigation }: ScreenProps<'WorkflowStack'>) {
  const models = useRequest(getMyApproval, []);
  useFocusEffect(useCallback(() => reportUMeng('examination_initiate'), []));

  const apply = ({ id, name }: { id: Id; name: string }) => {
    navigation.navigate('SubmitScreen', { modelId: id, title: name });
    reportUMeng('examination_initiate_Application');
  };
  return (
    <Container inTab backgroundColor={themeColors.primaryBackground}>
      <Loaded request={models}>
        {(groups) => (
          <StartList
            kinds={groups.map(({ groupName, items }) => ({
              name: groupName,
              items: items.map(({ modelId, modelName, iconUrl }) => ({
                id: modelId,
                name: modelName,
                iconUrl: iconOf(iconUrl),
              })),
            }))}
            empty="学校还未创建审批"
            onPress={apply}
          />
        )}
      </Loaded>
    </Container>
  );
}
