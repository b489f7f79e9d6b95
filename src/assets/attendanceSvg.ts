/** The tab icons of the attendance pages and two arrows, as the SVG texts that the vector renderer takes. */
export function attendanceSvg() {
  return {
    attendanceStatistics: tab('statistics', 'grey'),
    attendanceStatisticsAct: tab('statistics', 'blue'),
    attendanceStatisticsActGreen: tab('statistics', 'teal'),
    attendanceCheckin: tab('checkIn', 'grey'),
    attendanceCheckinAct: tab('checkIn', 'blue'),
    attendanceCheckInActYellow: tab('checkIn', 'yellow'),
    attendanceChekinActGreen: tab('checkIn', 'teal'),
    attendanceApply: tab('requests', 'grey'),
    attendanceApplyAct: tab('requests', 'blue'),
    attendanceApplyActYellow: tab('requests', 'yellow'),
    attendanceApplyActGreen: tab('requests', 'teal'),
    attendanceSet: tab('settings', 'grey'),
    attendanceSetAct: tab('settings', 'blue'),
    attendanceSetActYellow: tab('settings', 'yellow'),
    attendanceSetActGreen: tab('settings', 'teal'),
    rightArrowActive: arrow('M384 256l256 256-256 256'),
    leftArrowActive: arrow('M640 256L384 512l256 256'),
  };
}

const white = 'fill="none" stroke="#FFFFFF" stroke-width="3.5" stroke-linecap="round"';
const shapes = {
  statistics: '<path d="M21.5 11.5a16 16 0 1 0 16 16h-16z"/><path d="M27.5 8a13.5 13.5 0 0 1 13.5 13.5H27.5z"/>',
  checkIn: `<rect x="10" y="13" width="29" height="26" rx="4"/><path d="M17.5 8v6M31.5 8v6"/><path d="M17.5 26l5 5 9.5-9.5" ${white}/>`,
  requests: `<rect x="12" y="9" width="25" height="31" rx="4"/><path d="M18.5 18h12M18.5 25h12M18.5 32h5" ${white}/>`,
  settings: `<circle cx="24.5" cy="24.5" r="11"/><circle cx="24.5" cy="24.5" r="15" fill="none" stroke-width="6" stroke-linecap="butt" stroke-dasharray="7.854" stroke-dashoffset="3.927"/><circle cx="24.5" cy="24.5" r="5" ${white}/>`,
};

/** One colour, or two from top to bottom. */
const paints = {
  grey: ['#BBBBBD'],
  blue: ['#31C5FF', '#4E78FF'],
  yellow: ['#FDDF5D', '#FFCA2C'],
  teal: ['#17C5A6'],
};

function tab(shape: keyof typeof shapes, paint: keyof typeof paints) {
  const [top, bottom] = paints[paint];
  // In a browser all drawings of a page share their ids.
  const id = `${shape}-${paint}`;
  const gradient = `<linearGradient id="${id}" x1="0" y1="7" x2="0" y2="42" gradientUnits="userSpaceOnUse"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;
  const color = bottom ? `url(#${id})` : top;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="49" height="49" viewBox="0 0 49 49" fill="none">${bottom ? `<defs>${gradient}</defs>` : ''}<g fill="${color}" stroke="${color}" stroke-width="4" stroke-linejoin="round" stroke-linecap="round">${shapes[shape]}</g></svg>`;
}

function arrow(path: string) {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64" viewBox="0 0 1024 1024"><path d="${path}" fill="none" stroke="#000" stroke-width="96" stroke-linecap="round" stroke-linejoin="round"/></svg>`;
}
