/** How often a grade reviews its children, in the order of the wheel. */
export const frequencies = [
  { value: '1', label: '每周一次' },
  { value: '2', label: '每两周一次' },
  { value: '3', label: '每月一次' },
  { value: '4', label: '每学期一次' },
  { value: '0', label: '手动创建' },
];

export const frequencyMap: Record<string, string> = Object.fromEntries(
  frequencies.map(({ value, label }) => [value, label]),
);
