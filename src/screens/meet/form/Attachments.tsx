import type { useUploadFile } from '#/components/media/upload/useUploadFile';
import { FormItem, Icon, ListRow, ListSection, Pressable, Text } from '#/kit';
import { materialOf } from '#/screens/meet/materials';
import type { NewMaterial } from '#/screens/meet/requests/meetings';
import { useMaterialView } from '#/screens/meet/useMaterialView';
import { px, themeColors } from '#/theme';

type Files = { materials: NewMaterial[] };

type Props = Files & {
  upload: ReturnType<typeof useUploadFile>;
  /** Called with a function, because other files may have been added or removed during an upload. */
  onChange: (edit: (form: Files) => Files) => void;
};

/** The files that go with a meeting. */
export function Attachments({ materials, upload, onChange }: Props) {
  const { open, player } = useMaterialView();
  return (
    <ListSection>
      <FormItem
        title="会议附件"
        placeholder={upload.isUploading ? '上传中...' : '选择附件'}
        onPress={() =>
          upload.handleFilePicker((file) =>
            onChange(({ materials }) => ({ materials: [...materials, materialOf(file)] })),
          )
        }
      />
      {materials.map((material) => (
        <File
          key={material.url}
          name={material.name}
          onOpen={() => open(material)}
          onRemove={() => onChange((now) => ({ materials: now.materials.filter(({ url }) => url !== material.url) }))}
        />
      ))}
      {player}
    </ListSection>
  );
}

const File = ({ name, onOpen, onRemove }: { name: string; onOpen: () => void; onRemove: () => void }) => (
  <ListRow
    title={
      <Text variant="p1" numberOfLines={1} style={{ flex: 1 }}>
        {name}
      </Text>
    }
    right={
      <Pressable aria-label={`删除${name}`} hitSlop={14} onPress={onRemove}>
        <Icon name="x-circle-fill" size={px(18)} color={themeColors.gray200} />
      </Pressable>
    }
    onPress={onOpen}
  />
);
