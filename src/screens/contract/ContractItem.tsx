import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { px } from '#/theme';
import { RenderRow } from './RenderRow';
import { type ContractKind, getContractList } from './requests';

/** The contracts of one kind, newest first. */
export function ContractItem({ serviceType }: { serviceType: ContractKind }) {
  const list = usePaging(getContractList, ({ page, pageSize }) => [{ page, perPage: pageSize, type: serviceType }], {
    pageSize: 20,
  });
  return (
    <PagedList
      request={list}
      keyExtractor={({ contractId }) => String(contractId)}
      renderItem={({ item }) => <RenderRow rowData={item} serviceType={serviceType} />}
      emptyDataText="暂时没有相关数据"
      initialNumToRender={20}
      contentContainerStyle={{ flexGrow: 1, padding: px(12) }}
    />
  );
}
