import { type Ref, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { discoverImages } from '#/assets/images/discover';
import { PagedList } from '#/components/requests/PagedList';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { confirm, Empty, ListRow, Sheet, type SheetHandle, SheetHeader, Text, toast, useSheet } from '#/kit';
import { type CloudDiskEntry, getPreparationRoom, transferPreparationRoom } from '#/screens/discover/requests';
import { launch } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { readableQuery } from '#/utils/address';
import { getFileIcon } from '#/utils/fileIcons';

type Folder = Pick<CloudDiskEntry, 'sourceId' | 'name'>;

const ROOT: Folder = { sourceId: '0', name: '我的空间' };

/** A sheet in which a teacher saves a file of the article to their own space. Opens again in the folder where it was closed. */
export function FilesView({ ref, fileId }: { ref: Ref<SheetHandle>; fileId: Id }) {
  const sheet = useSheet(ref);
  const [path, setPath] = useState([ROOT]);
  const folder = path.at(-1) ?? ROOT;
  const isSubfolder = path.length > 1;
  const transfer = useAction(
    () => transferPreparationRoom({ parentId: folder.sourceId, referenceId: fileId, referenceType: 1 }),
    {
      next() {
        toast.top('转入成功'); // in the middle it would cover the dialog that follows
        void offerToOpenFolder(folder);
      },
      creates: true,
    },
  );
  const send = async () => {
    await transfer.run();
    sheet.current?.close();
  };
  return (
    <Sheet ref={sheet} id="preparationRoom" resetsOnOpen>
      <SheetHeader
        title={folder.name}
        cancelText={isSubfolder ? '返回' : '取消'}
        onCancel={() => (isSubfolder ? setPath(path.slice(0, -1)) : sheet.current?.close())}
        onConfirm={send}
        isDisabled={transfer.isBusy}
      />
      <Text variant="p4" color="gray300" textAlign="center">
        在云盘&gt;我的空间可查看
      </Text>
      <View style={styles.folder}>
        <Entries key={folder.sourceId} folder={folder} onOpen={(next) => setPath([...path, next])} />
      </View>
    </Sheet>
  );
}

function Entries({ folder, onOpen }: { folder: Folder; onOpen: (folder: Folder) => void }) {
  const request = useRequest(getPreparationRoom, [{ parentId: folder.sourceId, type: 1 }]);
  return (
    <PagedList
      request={request}
      keyExtractor={({ sourceId }) => String(sourceId)}
      renderItem={({ item }) => {
        const isFolder = item.isFolder !== 0;
        const icon = isFolder ? discoverImages.folderIcon : getFileIcon(item.name) || undefined;
        return (
          <ListRow
            title={item.name}
            left={<Image source={icon} style={styles.icon} />}
            onPress={isFolder ? () => onOpen(item) : undefined}
          />
        );
      }}
      empty={<Empty emptyText="空空如也" />}
    />
  );
}

async function offerToOpenFolder({ sourceId, name }: Folder) {
  const isConfirmed = await confirm({ content: '转入我的空间成功', confirmText: '去我的空间看看' });
  if (!isConfirmed) return;
  const query =
    sourceId === ROOT.sourceId ? '' : `?${readableQuery({ parentId: sourceId, parentName: name, title: name })}`;
  launch(`app://app/cloud/preparation${query}`);
}

const styles = StyleSheet.create({
  folder: { height: px(320) },
  icon: { width: px(32), height: px(32) },
});
