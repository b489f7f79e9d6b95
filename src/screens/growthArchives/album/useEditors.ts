/*
 * Maps the page in view to the screen that edits it. Every route goes through `open`, which first
 * puts the album into the store that those screens read. Most kinds of page lead straight to one
 * screen; a theme's page depends on how many records it shows, and may hand the choice back to the
 * caller.
 */
import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { confirm, toast } from '#/kit';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import type { Id } from '#/services/serviceAddresses';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { isId, type PageInView } from './pageInView';

export type Editors = ReturnType<typeof useEditors>;

/** Opens the screens that edit an album. */
export function useEditors(archivesId: Id, name: string) {
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const selected = useSelectedArchive();

  // These screens read the archive from the store. For an album of an earlier semester it isn't set there yet.
  const open: typeof navigation.navigate = (...target) => {
    // Must come before `navigate`, or the new screen could read another album's id.
    // `currentArchivesId` follows the spread so that this album's id wins.
    useGrowthArchivesStore.setState({ ...selected, currentArchivesId: archivesId });
    navigation.navigate(...target);
  };

  const evaluate = () => open('EvaluateScreen', { name });
  const editRecord = (recordId: Id) => open('ContentEditorScreen', { recordId });

  async function editRecords({ themeId, recordId }: PageInView, chooseRecord: () => void) {
    if (!Array.isArray(recordId)) return;
    // `[7]` opens record 7, `[7, 8]` calls `chooseRecord`, and `[]` ends in the toast on a records
    // page or in the question on a title page.
    const [first] = recordId;
    if (recordId.length > 1) chooseRecord();
    else if (first !== undefined) editRecord(first);
    else if (typeof themeId === 'number') toast.middle('请在带标题的页面进行修改');
    else if (await confirm(themeQuestion)) open('ClassArchivesSettingScreen');
  }

  return {
    editRecord,
    /** Opens the editor for the page in view. If the page shows several records, `chooseRecord` lets the user choose one. */
    edit(page: PageInView, chooseRecord: () => void) {
      // A list of ids becomes undefined here; `editRecords` therefore takes the list from `page`
      // itself.
      const recordId = isId(page.recordId) ? page.recordId : undefined;
      const params = { recordId, archivesId };
      switch (page.tmpType) {
        case 1:
        case 10:
          return open('SchoolArchivesSettingScreen');
        case 2:
          return open('ClassArchivesSettingScreen', { initialTab: 'myTeacher' });
        case 3:
          return open('MyProfileEditScreen', params);
        case 4:
          return open('FamilyEditScreen', params);
        case 5:
        case 6:
          // This editor needs an existing record, so without an id nothing opens.
          if (recordId) open('WordEditScreen', { ...params, pageType: page.tmpType });
          return;
        case 7:
          return evaluate();
        case 8:
          return void editRecords(page, chooseRecord);
        default:
          // For the graduation season 11, 12 and 13 become the inner tabs 0, 1 and 2: page 12
          // opens the group photo.
          return open('ClassArchivesSettingScreen', { initialTab: 'classPage', initialSubTab: page.tmpType - 11 });
      }
    },
    addRecord: () => open('ContentEditorScreen'),
    addFromMoment: () => open('ActivityListScreen'),
    evaluate,
  };
}

const themeQuestion = {
  title: '提示',
  content: '主题内容请在档案设置里修改',
  confirmText: '去修改',
  cancelText: '以后再说',
};
