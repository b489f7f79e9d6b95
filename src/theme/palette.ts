import { isTeacher, isToviBaby } from '#/utils/build';

export const commonColors = {
  secondaryColor: '#273142',
  tertiaryColor: '#F1F2F7',
  successColor: '#0BC15C',
  warningColor: '#FFB600',
  /** For words on white or on `warningBackground`, where `warningColor` can't be read. */
  warningText: '#996600',
  secondaryBackground: '#FFFFFF',
  tertiaryBackground: '#F7F7FA',
  successBackground: '#E7F9EF',
  dangerBackground: '#FFEEEC',
  warningBackground: '#FFF8E6',
  infoBackground: '#EEF4FF',
  contentPrimary: '#273142',
  contentSecondary: '#6E7787',
  contentTertiary: '#95A1B5',
};

const teacherColors = {
  ...commonColors,
  primary200: '#4E78FF',
  primary400: '#31C5FF',
  primary2002A: '#31C5FF2A',
  primary2001A: '#4E78FF1A',
  primaryColor: '#4E78FF',
  primaryColor1A: '#4E78FF1A',
  dangerColor: '#FF6767',
  primaryBackground: '#F7F9FF',
  textColor: '#fff',
  lightBgTextColor: '#fff',
  accentText: '#4E78FF',
  primaryColor3D: '#EAEFFD',
  primaryColor3C: '#7495FF',
  gray50: '#F5F5F5',
  func600: '#FF6767',
};

export const parentsColors = {
  primary200: '#FFCA2C',
  primary400: '#FDDF5D',
  primary2002A: '#FDDF5D2A',
  primary2001A: '#FDDF5D1A',
  primaryColor: '#FFCA2C',
  primaryColor1A: '#FFCA2C1A',
  dangerColor: '#FF6767',
  primaryBackground: '#FAFAFA',
  textColor: '#333',
  lightBgTextColor: '#333',
  // Yellow words can't be read on white.
  accentText: '#9A6A00',
  primaryColor3D: '#FDF3D3',
  primaryColor3C: '#FFE38C',
};

const brand2Colors: typeof parentsColors = {
  primary200: '#17C5A6',
  primary400: '#41C5CE',
  primary2002A: '#17C5A62A',
  primary2001A: '#41C5CE1A',
  primaryColor: '#17C5A6',
  primaryColor1A: '#17C5A61A',
  dangerColor: '#FF6767',
  primaryBackground: '#F7F9FF',
  textColor: '#fff',
  lightBgTextColor: '#333',
  accentText: '#0B8F78',
  primaryColor3D: '#EAEFFD',
  primaryColor3C: '#DBFFF9',
};

/** Blue for teachers, yellow for parents; brand 2 is teal for both. */
export function choosePalette(build: { isTeacher: boolean; isToviBaby: boolean }): typeof teacherColors {
  return {
    ...teacherColors,
    ...(!build.isTeacher && parentsColors),
    ...(build.isToviBaby && brand2Colors),
  };
}

export const palette = choosePalette({ isTeacher, isToviBaby });
