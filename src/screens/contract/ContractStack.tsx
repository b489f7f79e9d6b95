import { featureStack } from '#/components/navigation/featureStack';
import { ContractDetailScreen } from './ContractDetailScreen';
import { ContractListScreen } from './ContractListScreen';
import { SigningContractScreen } from './signing/SigningContractScreen';

/** The school's contracts, signed and to be signed. */
export const ContractStack = featureStack({
  title: '合同管理',
  screens: {
    ContractListScreen: { screen: () => ContractListScreen },
    ContractDetailScreen: { title: '合同详情', screen: () => ContractDetailScreen },
    SigningContractScreen: { title: '合同签署', screen: () => SigningContractScreen },
  },
});
