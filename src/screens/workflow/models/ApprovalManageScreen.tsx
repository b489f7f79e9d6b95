import { useState } from 'react';
import { View } from 'react-native';
import { DesignList } from '#/components/designedForms/DesignList';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { CreateRow } from '#/components/page/CreateRow';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Segments } from '#/kit';
import { approvalCapabilities } from '#/screens/workflow/requests/listQuery';
import { getApproval, getBusinessApprovalModels } from '#/screens/workflow/requests/models';
import { reportUMeng } from '#/services/host';
import { px, themeColors } from '#/theme';
import { businessDesign, customDesign, getCustomOnlyApprovalModels } from './modelLists';

const kinds = [
  { value: 'custom', label: '自定义审批' },
  { value: 'business', label: '业务流程' },
] as const;
const hasBusiness = approvalCapabilities.businessManagement;

/**
 * The approvals that the school has designed, and the platform's business processes, for which the school sets the approvers.
 */
export function ApprovalManageScreen({ navigation }: ScreenProps<'WorkflowStack'>) {
  const [kind, setKind] = useState<(typeof kinds)[number]['value']>('custom');
  const models = useRequest(getApproval, []);
  const business = useRequest(getBusinessApprovalModels, [], { when: hasBusiness });
  // `models` may contain business processes, too. So the list waits for `business`, which tells them apart, unless that fails.
  const isSorted = business.data !== undefined || !business.isLoading;

  const create = () => {
    navigation.navigate('ApprovalTemplateScreen');
    reportUMeng('examination_manage_build');
  };
  return (
    <Container inTab backgroundColor={themeColors.primaryBackground}>
      {hasBusiness && (
        <View style={{ paddingHorizontal: px(16), paddingVertical: px(8), backgroundColor: '#fff' }}>
          <Segments options={kinds} value={kind} onChange={setKind} />
        </View>
      )}
      {kind === 'custom' ? (
        <>
          <CreateRow title="新建审批" onPress={create} />
          <Loaded request={isSorted ? models : { ...models, data: undefined }}>
            {(all) => (
              <DesignList
                title="以下为本园已经创建的审批"
                empty="学校还未创建自定义审批"
                designs={getCustomOnlyApprovalModels(all, business.data ?? []).map(customDesign)}
                onPress={({ id, status }) => navigation.navigate('ApprovalDetailScreen', { modelId: id, status })}
              />
            )}
          </Loaded>
        </>
      ) : (
        <Loaded request={business}>
          {(processes) => (
            <DesignList
              title="业务表单只读，审批流程和条件可配置"
              empty="暂无可配置的业务流程"
              designs={processes.map(businessDesign)}
              onPress={({ id }) => navigation.navigate('BusinessProcessScreen', { modelId: id })}
            />
          )}
        </Loaded>
      )}
    </Container>
  );
}
