import { useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { BottomBar } from '#/components/page/BottomBar';
import { useRequest } from '#/components/requests/useRequest';
import { DialogCard, Modal, Pressable, Text } from '#/kit';
import { instPageInfo } from '#/screens/growthArchives/requests/schoolPages';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import { Analytics } from '#/services/analytics/Analytics';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';
import type { Editors } from './useEditors';

type Props = {
  /** Whether the user may edit the current page of the album. */
  isEditable: boolean;
  editors: Editors;
  onCatalogue: () => void;
  onEdit: () => void;
};

const images = growthArchivesImages;

/** The buttons for an album of the current semester. */
export function AlbumBar({ isEditable, editors, onCatalogue, onEdit }: Props) {
  const [isAdding, setIsAdding] = useState(false);
  const hasReport = useReportPage();

  const edit = () => {
    Analytics.track('growth_edit_click');
    onEdit();
  };
  const add = () => {
    Analytics.track('growth_detailpage_addclick');
    setIsAdding(true);
  };
  const choose = (event: string, open: () => void) => () => {
    setIsAdding(false);
    Analytics.track(event);
    open();
  };

  return (
    <>
      <BottomBar>
        <View style={styles.row}>
          <Entry title="目录" icon={images.catelog} onPress={onCatalogue} />
          <Entry
            title="修改"
            icon={isEditable ? images.editButton : images.editButtonDisabled}
            isDisabled={!isEditable}
            onPress={edit}
          />
          <Entry title="添加记录" icon={images.addButton} onPress={add} />
          {hasReport && <Entry title="评价报告" icon={images.evaluationButton} onPress={editors.evaluate} />}
        </View>
      </BottomBar>
      <Modal visible={isAdding} onClose={() => setIsAdding(false)}>
        <DialogCard
          title="添加新内容"
          content="您可以通过以下方式来为宝宝添加新内容， 让宝宝的成长档案内容更丰富"
          actions={[
            { text: '从动态导入', onPress: choose('growth_add_frommoments_click', editors.addFromMoment) },
            { text: '直接记录', onPress: choose('growth_add_directrecord_click', editors.addRecord) },
          ]}
        />
      </Modal>
    </>
  );
}

/** Whether the school's albums show the evaluation report, which staff make. */
function useReportPage() {
  const { semesterId } = useSelectedArchive();
  const pages = useRequest(instPageInfo, [{ semesterId }], { when: userStore(isStaff) && semesterId !== '' });
  return pages.data?.some(({ type, display }) => type === 7 && display === 1);
}

type EntryProps = { title: string; icon: ImageSourcePropType; isDisabled?: boolean; onPress: () => void };

const Entry = ({ title, icon, isDisabled, onPress }: EntryProps) => (
  <Pressable disabled={isDisabled} onPress={onPress} style={styles.entry}>
    <Image source={icon} style={styles.icon} />
    <Text variant="p4" color={isDisabled ? 'gray200' : 'gray500'}>
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  entry: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: px(4), height: px(48) },
  icon: { width: px(22), height: px(22) },
});
