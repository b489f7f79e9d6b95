/*
 * Lists the files of a meeting, opens them on a tap and lets the organiser add and delete some. A
 * new file takes two steps: `useUploadFile` stores it, then `addMeetRecodeMaterial` attaches the
 * result to the meeting. The list comes from the meeting's details, and each row runs its own
 * deletion. `useMaterialView` opens files and supplies the player that is rendered beside the
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Card, Empty, Icon, Picture, Pressable, ScrollView, Text } from '#/kit';
import { materialOf } from '#/screens/meet/materials';
import {
  addMeetRecodeMaterial,
  deleteMeetRecodeMaterial,
  getMeetRecodeDetail,
  type MeetingMaterial,
} from '#/screens/meet/requests/meetings';
import { useMaterialView } from '#/screens/meet/useMaterialView';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import type { MinutesTab } from './minutesTab';

/** The files of a meeting. Its organiser can add and delete some. */
export function MeetAttachments({ meetingId, isOwn }: MinutesTab) {
  const meeting = useRequest(getMeetRecodeDetail, [{ meetingId }]);
  const upload = useUploadFile({ module: 'meeting' });
  const adding = useAction(addMeetRecodeMaterial, { creates: true });
  const view = useMaterialView();
  // `materialOf` turns the uploaded file into the name, URL and type that the request needs. The
  // button shows that it is loading during both steps, the upload and the request after it.
  const add = () => upload.handleFilePicker((file) => void adding.run({ meetingId, ...materialOf(file) }));
  // The upload button waits for `meeting.data`, so it is missing while the meeting is first
  // loading. `view.player` stands outside `Loaded` and so does not depend on what that renders.
  return (
    <>
      <View style={styles.head}>
        <Text role="heading" variant="h2">
          会议附件
        </Text>
        {isOwn && meeting.data && (
          <Button
            title="上传附件"
            size="small"
            type="secondary"
            loading={upload.isUploading || adding.isBusy}
            onPress={() => void add()}
          />
        )}
      </View>
      <Loaded request={meeting}>
        {({ materials }) => {
          // The list can be null and can have empty entries. These are dropped first, since
          // reading `file.id` of one would throw, and a list of nothing else then counts as empty.
          const files = (materials ?? []).filter(Boolean);
          if (files.length === 0) return <Empty />;
          return (
            <ScrollView contentContainerStyle={styles.files}>
              {files.map((file) => (
                <Attachment
                  key={file.id}
                  meetingId={meetingId}
                  file={file}
                  isOwn={isOwn}
                  onPress={() => view.open(file)}
                />
              ))}
            </ScrollView>
          );
        }}
      </Loaded>
      {view.player}
    </>
  );
}

type Props = { meetingId: Id; file: MeetingMaterial; isOwn: boolean; onPress: () => void };

/**
 * A row is a component of its own because `useAction` is a hook, which cannot be called inside the
 * `map` callback.
 */
function Attachment({ meetingId, file: { id: materialId, name, type, url }, isOwn, onPress }: Props) {
  // The ids come from the props, so `run` is called without arguments.
  const deleting = useAction(() => deleteMeetRecodeMaterial({ meetingId, materialId }), {
    confirms: { title: '删除附件', content: '确定删除该附件吗？', confirmText: '删除' },
  });
  // Type 1 is an image, as in `materialOf`, and gets a thumbnail. The delete button is a sibling
  // of the pressable name, not a child, so that a tap on it does not open the file as well.
  return (
    <Card style={styles.file}>
      <Pressable aria-label={name} onPress={onPress} style={styles.name}>
        {type === 1 && <Picture uri={imageThumbnail(url, 100, 100)} width={50} height={50} radius={px(6)} />}
        <Text variant="p1" numberOfLines={2} style={styles.text}>
          {name}
        </Text>
      </Pressable>
      {isOwn && (
        <Pressable aria-label={`删除${name}`} hitSlop={10} onPress={() => void deleting.run()}>
          <Icon name="trash" size={px(20)} color={themeColors.gray400} />
        </Pressable>
      )}
    </Card>
  );
}

/**
 * `file` has no padding but on the right; `name` has it instead, so that the area that opens the
 * file reaches the card's other edges.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: px(36),
    marginHorizontal: px(16),
    marginBottom: px(10),
  },
  files: { gap: px(10), paddingHorizontal: px(12), paddingBottom: px(16) },
  file: { flexDirection: 'row', alignItems: 'center', gap: px(12), padding: 0, paddingRight: px(16) },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(52), padding: px(12) },
  text: { flex: 1 },
});
