import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { themeColors } from '#/theme';
import { ContractItem } from './ContractItem';

const tabs = [
  { key: 'service', title: '岚汐宝贝合同', serviceType: 1 },
  { key: 'purchase', title: '购销合同', serviceType: 3 },
] as const;

/** The contracts for what the school has bought, signed or still to be signed. */
export const ContractListScreen = () => (
  <Container backgroundColor={themeColors.gray50}>
    <TabView routes={tabs} renderScene={({ serviceType }) => <ContractItem serviceType={serviceType} />} />
  </Container>
);
