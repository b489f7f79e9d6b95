import type { WeekRankRow } from '#/screens/point/requests';

/** The text beside a family's rank in the week's ranking; `tenth` is the last row that is listed. */
export function encouragement({ rank, totalScore, diffScore }: WeekRankRow, tenth?: Pick<WeekRankRow, 'totalScore'>) {
  if (rank === 1) return '你是最棒的！';
  if (rank <= 10) return '继续加油哦～';
  if (tenth?.totalScore === totalScore) return '再做一个任务即可上榜！';
  return `距上榜仅差${diffScore}朵小红花,做任务提升排名`;
}
