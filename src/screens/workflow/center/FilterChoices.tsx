import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Chip, Chips } from '#/kit';
import { type ApprovalFilter, approvalCapabilities } from '#/screens/workflow/requests/listQuery';
import {
  type ApprovalModel,
  getApproval,
  getApprovalModelOptions,
  type ModelKind,
} from '#/screens/workflow/requests/models';
import type { Question } from '#/services/question';
import { FilterSection } from './FilterSection';

type Props = { draft: ApprovalFilter; onChange: (edit: ApprovalFilter) => void };

/** The filter by who designed the form: the school, or the platform for a business process. */
export const Kinds = ({ draft, onChange }: Props) => (
  <FilterSection title="审批来源">
    <Chips>
      {kinds.map(({ text, modelKind }) => (
        <Chip
          key={text}
          text={text}
          isChosen={draft.modelKind === modelKind}
          onPress={() => onChange({ modelKind, modelId: undefined, processId: undefined })}
        />
      ))}
    </Chips>
  </FilterSection>
);

const kinds = [
  { text: '全部', modelKind: undefined },
  { text: '自定义审批', modelKind: 'CUSTOM' },
  { text: '业务审批', modelKind: 'BUSINESS' },
] as const;

const { unifiedLists, unifiedModelOptions } = approvalCapabilities;

type Model = Pick<ApprovalModel, 'modelId' | 'modelName' | 'processId'>;
const modelsQuestion: Question<[ModelKind?], readonly Model[]> = unifiedModelOptions
  ? getApprovalModelOptions
  : getApproval;

/** The filter by what was applied for. */
export function Models({ draft, onChange }: Props) {
  const models = useRequest(modelsQuestion, [draft.modelKind]);
  const isChosen = (modelId: string, processId?: string) =>
    unifiedLists ? modelId === draft.modelId : Boolean(processId) && processId === draft.processId;
  return (
    <FilterSection title="审批事项">
      <Loaded request={models} isSmall>
        {(list) => (
          <Chips>
            {list.map(({ modelId, modelName, processId }) => (
              <Chip
                key={modelId}
                text={modelName}
                isChosen={isChosen(String(modelId), processId)}
                onPress={() => onChange({ modelId: String(modelId), processId })}
              />
            ))}
          </Chips>
        )}
      </Loaded>
    </FilterSection>
  );
}
