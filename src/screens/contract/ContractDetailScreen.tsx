import { StoredContract } from '#/components/documents/StoredContract';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import type { Id } from '#/services/serviceAddresses';
import { EndTag } from './EndTag';
import { getContractDetail } from './requests';

/** A signed contract. */
export function ContractDetailScreen({ route }: ScreenProps<'ContractStack', { id: Id }>) {
  const { id = '' } = route.params ?? {};
  const contract = useRequest(getContractDetail, [{ id }]);
  return (
    <Container>
      <Loaded request={contract}>
        {({ contractUrl, endTime }) => (
          <>
            <StoredContract url={contractUrl} exportTitle="导出合同" copyTitle="复制合同地址" />
            <EndTag endTime={endTime} />
          </>
        )}
      </Loaded>
    </Container>
  );
}
