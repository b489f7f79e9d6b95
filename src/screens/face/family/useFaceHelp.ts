import { useHelpButton } from '#/components/navigation/useHelpButton';

/** Adds a help button to the header that explains what the faces of children are used for. */
export const useFaceHelp = () => useHelpButton('人脸录入说明', text);

const text = [
  '学生人脸可用于老师发布动态时根据AI人脸聚类的功能, 会自动放入对应学生的成长档案中, 减少老师成长档案的制作流程。',
  '同时, 若学校的打卡机是带有人脸识别功能的, 学生的人脸还能用于打卡的刷脸考勤。',
]
  .map((paragraph) => `     ${paragraph}`)
  .join('\n\n');
