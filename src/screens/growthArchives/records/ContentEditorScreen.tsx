import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { activityDetailApi } from '#/screens/growthArchives/requests/moments';
import { recordDetailApi } from '#/screens/growthArchives/requests/records';
import { type SelectedArchive, useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { platformTime } from '#/utils/platformTime';
import { RecordEditor } from './RecordEditor';
import { fieldsFromMoment, fieldsOf, newRecord, titleFrom } from './recordForm';

type Params = {
  /** The record to change. */
  recordId: Id;
  /** The class moment to start from, its title and its theme. `callback` is called with 1 once the record has been saved. */
  activityId: Id;
  title: string;
  directoryId: Id;
  callback: (hasImport: number) => void;
};

/** Edits a record of the child's archive, or adds one: an empty one, or one made from a class moment. */
export function ContentEditorScreen({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { recordId, activityId, title, directoryId, callback } = route.params ?? {};
  const passedFields = { title: titleFrom(title), themeId: directoryId ?? '' };
  const archive = useSelectedArchive();
  return (
    <Container backgroundColor={themeColors.gray50}>
      {recordId ? (
        <StoredRecord archive={archive} recordId={recordId} />
      ) : activityId ? (
        <RecordOfMoment
          archive={archive}
          momentId={activityId}
          passedFields={passedFields}
          onAdded={() => callback?.(1)}
        />
      ) : (
        <RecordEditor archive={archive} initialFields={{ ...newRecord(platformTime()), ...passedFields }} />
      )}
    </Container>
  );
}

function StoredRecord(props: { archive: SelectedArchive; recordId: Id }) {
  const { archive, recordId } = props;
  const stored = useRequest(recordDetailApi, [{ archivesId: archive.currentArchivesId, recordId }], {
    hold: 'page',
  });
  return (
    <Loaded request={stored}>
      {(record) => {
        const momentId = String(record.sourceId ?? '') === '0' ? undefined : record.sourceId;
        return (
          <RecordEditor
            {...props}
            initialFields={fieldsOf(record)}
            momentId={momentId}
            hasMomentPictures={
              Boolean(momentId) && record.archivesMedia?.some(({ resourceType }) => resourceType === 1)
            }
            hasFixedTheme={record.type === 9}
          />
        );
      }}
    </Loaded>
  );
}

type MomentProps = {
  archive: SelectedArchive;
  momentId: Id;
  passedFields: { title: string; themeId: Id };
  onAdded: () => void;
};

function RecordOfMoment({ passedFields, ...props }: MomentProps) {
  const { archive, momentId } = props;
  // The page that chooses its pictures sends the same request: it finds the response in the cache.
  const moment = useRequest(activityDetailApi, [{ actionId: momentId, archivesId: archive.currentArchivesId }]);
  return (
    <Loaded request={moment}>
      {(activity) => (
        <RecordEditor
          {...props}
          initialFields={{ ...passedFields, ...fieldsFromMoment(activity, platformTime()) }}
          hasMomentPictures={activity.actionMedia?.some(({ type }) => type === 1)}
        />
      )}
    </Loaded>
  );
}
