import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import type { Navigation } from '#/components/navigation/routes';
import type { CommonPage } from '#/screens/growthArchives/requests/schoolPages';

type Go = Navigation<'GrowthArchivesStack'>['navigate'];

/** For each type of page: its picture in the settings, and the screen that edits it. */
export const pageKinds: Record<number, { picture: string; open: (go: Go) => void }> = {
  1: { picture: images.MySchoolPlaceHolder, open: (go) => go('MySchool', { pageType: 1 }) },
  2: { picture: images.MyTeacherPlaceHolder, open: (go) => go('MyTeacher') },
  3: { picture: images.MyInfo, open: (go) => go('MyInfo') },
  4: { picture: images.MyFamilyPlaceHolder, open: (go) => go('MyFamily') },
  5: { picture: images.ParentsWordsPlaceholder, open: (go) => go('ParentsWords') },
  6: { picture: images.TeacherWordsPlaceHolder, open: (go) => go('TeacherWords') },
  7: { picture: images.EvaluationCover, open: (go) => go('EvaluationPreviewScreen') },
  8: { picture: images.MyMasterPlaceHolder, open: (go) => go('MySchool', { pageType: 8 }) },
};

/** Moves the principal's page to the second place. */
export function inOrder(pages: readonly CommonPage[]) {
  const principal = pages.find(({ type }) => type === 8);
  if (!principal) return pages;
  const [first, ...others] = pages.filter((page) => page !== principal);
  return first ? [first, principal, ...others] : [principal];
}
