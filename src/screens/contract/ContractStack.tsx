import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import type { Id } from '#/services/serviceAddresses';

/** The school's contracts, signed and to be signed. */
export const ContractStack = featureStack({
  title: '合同管理',
  isPrivate: true,
  screens: {
    ContractListScreen: { screen: notBuilt },
    ContractDetailScreen: { title: '合同详情', screen: notBuilt<{ id: Id }> },
    SigningContractScreen: { title: '合同签署', screen: notBuilt<{ id: Id }> },
  },
});
