import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StoredContract } from '#/components/documents/StoredContract';
import { FileView } from '#/components/media/fileView/FileView';
import { AudioPlayer } from '#/components/media/players/AudioPlayer';
import { VideoPlayerModal } from '#/components/media/players/VideoPlayerModal';
import { push } from '#/components/navigation/navigate';
import { ListRow, ListSection } from '#/kit';
import { settings } from '#/settings';
import { extensionOf, fileIconFilter } from '#/utils/fileIcons';
import { Example, GalleryPage } from './GalleryPage';

const folder = `${settings.mediaUrl}/production`;
const files = {
  PDF文件: `${folder}/files/家长会通知.pdf`,
  Word文件: `${folder}/files/家长会通知.docx`,
  图片: `${folder}/photos/kite.jpg`,
  名字很长的文件: `${folder}/files/${'关于二〇二六学年秋季学期家长开放日、亲子运动会与期末汇报演出的安排（修订稿）'.repeat(2)}.pdf`,
  不能预览的文件: `${folder}/files/照片.zip`,
  已经删除的文件: `${folder}/photos/nothing.pdf`,
  损坏的文件: `${folder}/photos/kite.pdf`,
};

const played = {
  视频: `${folder}/films/kite.mp4`,
  声音: `${folder}/recordings/75.wav`,
  已经删除的视频: `${folder}/films/nothing.mp4`,
};

/** Files on a screen of their own, in an overlay, and inside this page. */
export function FilesPage() {
  const [film, setFilm] = useState({ url: '', isOpen: false });
  return (
    <GalleryPage>
      <ListSection title="文件预览">
        {Object.entries(files).map(([title, file]) => (
          <ListRow
            key={title}
            title={title}
            onPress={() =>
              push('DiscoverStack', {
                screen: 'FilePrViewScreen',
                params: { file, fileType: fileIconFilter(extensionOf(file)).type },
              })
            }
          />
        ))}
      </ListSection>
      <ListSection title="全屏播放">
        {Object.entries(played).map(([title, url]) => (
          <ListRow key={title} title={title} onPress={() => setFilm({ url, isOpen: true })} />
        ))}
      </ListSection>
      <VideoPlayerModal url={film.url} visible={film.isOpen} onClose={() => setFilm({ ...film, isOpen: false })} />
      <Example name="页面中的文件" flush>
        <View style={styles.frame}>
          <FileView url={files.PDF文件} failure="下载失败" />
        </View>
      </Example>
      <Example name="已签的合同" flush>
        <View style={styles.frame}>
          <StoredContract url={files.PDF文件} exportTitle="导出合同" copyTitle="复制合同地址" />
        </View>
      </Example>
      <Example name="录音" flush>
        <AudioPlayer audioUrl={`${settings.mediaUrl}/production/recordings/75.wav`} />
      </Example>
    </GalleryPage>
  );
}

const styles = StyleSheet.create({ frame: { height: 400 } });
