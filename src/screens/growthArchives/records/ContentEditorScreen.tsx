import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { activityDetailApi } from '#/screens/growthArchives/requests/moments';
import { recordDetailApi } from '#/screens/growthArchives/requests/records';
import { type OpenedFor, useOpenedFor } from '#/screens/growthArchives/useOpenedFor';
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
  const given = { title: titleFrom(title), themeId: directoryId ?? '' };
  const openedFor = useOpenedFor();
  return (
    <Container backgroundColor={themeColors.gray50}>
      {recordId ? (
        <StoredRecord openedFor={openedFor} recordId={recordId} />
      ) : activityId ? (
        <RecordOfMoment openedFor={openedFor} momentId={activityId} given={given} onAdded={() => callback?.(1)} />
      ) : (
        <RecordEditor openedFor={openedFor} start={{ ...newRecord(platformTime()), ...given }} />
      )}
    </Container>
  );
}

function StoredRecord(props: { openedFor: OpenedFor; recordId: Id }) {
  const { openedFor, recordId } = props;
  const stored = useRequest(recordDetailApi, [{ archivesId: openedFor.currentArchivesId, recordId }], {
    hold: 'page',
  });
  return (
    <Loaded request={stored}>
      {(record) => {
        const momentId = String(record.sourceId ?? '') === '0' ? undefined : record.sourceId;
        return (
          <RecordEditor
            {...props}
            start={fieldsOf(record)}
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

type OfMoment = { openedFor: OpenedFor; momentId: Id; given: { title: string; themeId: Id }; onAdded: () => void };

function RecordOfMoment({ given, ...props }: OfMoment) {
  const { openedFor, momentId } = props;
  // The page that chooses its pictures sends the same request: it finds the response in the cache.
  const moment = useRequest(activityDetailApi, [{ actionId: momentId, archivesId: openedFor.currentArchivesId }]);
  return (
    <Loaded request={moment}>
      {(activity) => (
        <RecordEditor
          {...props}
          start={{ ...given, ...fieldsFromMoment(activity, platformTime()) }}
          hasMomentPictures={activity.actionMedia?.some(({ type }) => type === 1)}
        />
      )}
    </Loaded>
  );
}
