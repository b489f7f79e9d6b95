import { SvgXml } from 'react-native-svg';
import { attendanceSvg } from '#/assets/attendanceSvg';
import { isTeacher, isToviBaby } from '#/utils/build';

const icons = attendanceSvg();

/** The icons of the active tab, in the colour of each app. Statistics have no yellow icon: parents never see that tab. */
const activeIcons = {
  attendanceStatistics: ['attendanceStatisticsActGreen', 'attendanceStatisticsAct', 'attendanceStatisticsAct'],
  attendanceCheckin: ['attendanceChekinActGreen', 'attendanceCheckInActYellow', 'attendanceCheckinAct'],
  attendanceApply: ['attendanceApplyActGreen', 'attendanceApplyActYellow', 'attendanceApplyAct'],
  attendanceSet: ['attendanceSetActGreen', 'attendanceSetActYellow', 'attendanceSetAct'],
} as const;

export const tabIcon =
  (name: keyof typeof activeIcons) =>
  ({ isFocused, size }: { isFocused: boolean; size: number }) => {
    const [green, yellow, blue] = activeIcons[name];
    const activeIcon = isToviBaby ? green : isTeacher ? blue : yellow;
    return <SvgXml xml={icons[isFocused ? activeIcon : name]} width={size * 1.1} height={size * 1.1} />;
  };
