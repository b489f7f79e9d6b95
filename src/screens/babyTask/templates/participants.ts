/** How many have used a template, such as "9999人参与" or "1w+ 人参与". */
export function participants(useNum?: number | null) {
  const count = useNum ?? 0;
  return `${count < 10_000 ? count : `${Math.floor(count / 10_000)}w+ `}人参与`;
}
