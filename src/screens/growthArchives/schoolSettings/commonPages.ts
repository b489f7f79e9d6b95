import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import type { Navigation } from '#/components/navigation/routes';
import type { CommonPage } from '#/screens/growthArchives/requests/schoolPages';

type Go = Navigation<'GrowthArchivesStack'>['navigate'];

/** By its type: the picture that stands for a page in the settings, and where it is changed. */
export const commonPages: Record<number, { picture: string; open: (go: Go, page: CommonPage) => void }> = {
  1: {
    picture: images.MySchoolPlaceHolder,
    open: (go, { title, profile }) =>
      go('MySchool', {
        pageType: 1,
        data: {
          title: title || '我的学校',
          name: profile?.name || '学校名字',
          describe: profile?.describe || '学校简介',
          image: profile?.image || images.SchoolImg,
        },
      }),
  },
  2: { picture: images.MyTeacherPlaceHolder, open: (go, data) => go('MyTeacher', { data }) },
  3: { picture: images.MyInfo, open: (go, data) => go('MyInfo', { data }) },
  4: { picture: images.MyFamilyPlaceHolder, open: (go, data) => go('MyFamily', { data }) },
  5: { picture: images.ParentsWordsPlaceholder, open: (go, data) => go('ParentsWords', { data }) },
  6: { picture: images.TeacherWordsPlaceHolder, open: (go, data) => go('TeacherWords', { data }) },
  7: { picture: images.EvaluationCover, open: (go) => go('EvaluationPreviewScreen') },
  8: {
    picture: images.MyMasterPlaceHolder,
    open: (go, { title, profile }) =>
      go('MySchool', {
        pageType: 8,
        data: {
          title: title || '我的园长',
          name: profile?.name || '园长名字',
          describe: profile?.describe || '园长寄语',
          avatar: profile?.avatar || images.TeacherImg,
        },
      }),
  },
};

/** The principal's page stands second, wherever the platform lists it. */
export function inOrder(pages: readonly CommonPage[]) {
  const principal = pages.find(({ type }) => type === 8);
  if (!principal) return pages;
  const [first, ...others] = pages.filter((page) => page !== principal);
  return first ? [first, principal, ...others] : [principal];
}
