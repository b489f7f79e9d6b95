import { featureStack } from '#/components/navigation/featureStack';
import { prefetchPaging } from '#/components/requests/usePaging';
import { prefetchRequest } from '#/components/requests/useRequest';
import { BatchFinishScreen } from './batch/BatchFinishScreen';
import { BatchHandleScreen } from './batch/BatchHandleScreen';
import { DetailScreen } from './detail/DetailScreen';
import { doseStatus } from './doseStatus';
import { ParentIndexScreen } from './family/ParentIndexScreen';
import { CreateScreen } from './form/CreateScreen';
import { TeacherIndexScreen } from './home/TeacherIndexScreen';
import { getMedicineListApi, getMedicineListTypeApi, medicineDetailApi } from './requests';

/** Medicines for children: parents or staff register a dose, and the other side has to agree. */
export const MedicineStack = featureStack({
  title: '服药管理',
  screens: {
    TeacherIndexScreen: {
      title: '服药登记',
      screen: () => TeacherIndexScreen,
      prefetch: () =>
        prefetchPaging(
          getMedicineListTypeApi,
          ({ page, pageSize: perPage }) => [{ page, perPage, status: doseStatus.waiting }],
          20,
        ),
    },
    ParentIndexScreen: {
      title: '服药登记',
      screen: () => ParentIndexScreen,
      prefetch: () => prefetchPaging(getMedicineListApi, ({ page, pageSize: perPage }) => [{ page, perPage }], 20),
    },
    CreateScreen: { title: '服药登记', screen: () => CreateScreen, byLink: 'bare' },
    BatchHandleScreen: { title: '批量处理', screen: () => BatchHandleScreen, byLink: 'bare' },
    BatchFinishScreen: { title: '批量处理', screen: () => BatchFinishScreen, byLink: 'never' },
    DetailScreen: {
      title: '登记详情',
      screen: () => DetailScreen,
      prefetch: ({ registrationId = '' }) => prefetchRequest(medicineDetailApi, [{ registrationId }]),
    },
  },
});
