import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import type { Navigation } from '#/components/navigation/routes';
import type { CommonPage } from '#/screens/growthArchives/requests/schoolPages';

type Navigate = Navigation<'GrowthArchivesStack'>['navigate'];

/** For each type of page: its picture in the settings, and the screen that edits it. */
export const pageKinds: Record<number, { picture: string; open: (navigate: Navigate) => void }> = {
  1: { picture: images.MySchoolPlaceHolder, open: (navigate) => navigate('MySchool', { pageType: 1 }) },
  2: { picture: images.MyTeacherPlaceHolder, open: (navigate) => navigate('MyTeacher') },
  3: { picture: images.MyInfo, open: (navigate) => navigate('MyInfo') },
  4: { picture: images.MyFamilyPlaceHolder, open: (navigate) => navigate('MyFamily') },
  5: { picture: images.ParentsWordsPlaceholder, open: (navigate) => navigate('ParentsWords') },
  6: { picture: images.TeacherWordsPlaceHolder, open: (navigate) => navigate('TeacherWords') },
  7: { picture: images.EvaluationCover, open: (navigate) => navigate('EvaluationPreviewScreen') },
  8: { picture: images.MyMasterPlaceHolder, open: (navigate) => navigate('MySchool', { pageType: 8 }) },
};

/** Moves the principal's page to the second place. */
export function sortPages(pages: readonly CommonPage[]) {
  const principal = pages.find(({ type }) => type === 8);
  if (!principal) return pages;
  const [first, ...others] = pages.filter((page) => page !== principal);
  return first ? [first, principal, ...others] : [principal];
}
