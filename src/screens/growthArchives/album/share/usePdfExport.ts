import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { offerFile } from '#/components/documents/offerFile';
import { usePage } from '#/components/navigation/usePage';
import { useAction } from '#/components/requests/useAction';
import { usePolling } from '#/components/requests/usePolling';
import { useSender } from '#/components/requests/useSender';
import { alert, toast } from '#/kit';
import { archivesExportApi, archivesExportStatusApi } from '#/screens/growthArchives/requests/archives';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { exportProgress } from './exportProgress';

/** The platform doesn't say how far it is: the ring stops short of the end until the PDF is there. */
const MOST = 95;

const FAILED = '导出失败，请稍后再试';

/** Has the platform make an album's PDF, and offers it once it is there. `percent` is missing while none is made. */
export function usePdfExport(archivesId: Id, name: string) {
  const user = userStore();
  const [progress] = useState(() => exportProgress(user, archivesId));
  const [isRunning, setIsRunning] = useState(false);
  const [percent, setPercent] = useState(0);
  const [made, setMade] = useState<string>();
  const { send } = useSender();
  const page = usePage();

  /** Closes what says that the PDF is being made. */
  const closeNotice = useRef<() => void>(undefined);

  const end = () => {
    closeNotice.current?.();
    setIsRunning(false);
    setPercent(0);
    void progress.forget();
  };
  const offer = (address: string) => offerFile(address, `${name}档案`);
  const findPdf = () => archivesExportApi({ archivesId });

  const making = usePolling({
    ask: () => send(() => archivesExportStatusApi({ archivesId })),
    pause: 2000,
    hear({ mid, status }) {
      if (!mid || !status) return isRunning; // it may not know yet of one that has just begun
      if (status === 3) {
        const reached = isRunning ? Math.min(percent + 1, MOST) : percent;
        setIsRunning(true);
        setPercent(reached);
        void progress.keep(reached);
        return true;
      }
      end();
      if (status === 2) toast.middle(FAILED);
      if (status === 1) finish();
      return false;
    },
  });
  const finish = () =>
    send(findPdf).then(
      (address) => (address ? setMade(address) : toast.middle(FAILED)),
      () => {}, // the request client has said why
    );
  // A record may be written above the album by then: the file waits until that is done.
  const offerMade = useEffectEvent((address: string) => {
    setMade(undefined);
    page.goOn(() => offer(address));
  });
  useFocusEffect(
    useCallback(() => {
      if (made) offerMade(made);
    }, [made]),
  );

  const resume = useEffectEvent((reached?: number) => {
    if (reached === undefined) return;
    setPercent(reached);
    making.start();
  });
  useEffect(() => void progress.read().then(resume), [progress]);

  const asking = useAction(findPdf, {
    next(address) {
      if (address) {
        end();
        return offer(address);
      }
      setIsRunning(true);
      making.start();
      closeNotice.current = alert({
        title: '提示',
        content: '导出中，导出进度请看页面右上角，导出完成会自动弹窗提示哦',
        actions: [{ text: '我知道了' }],
      });
    },
  });
  const start = async () => {
    making.stop(); // or the PDF could be offered twice
    if (!(await asking.run())) making.start();
  };

  return { percent: isRunning ? percent : undefined, isBusy: asking.isBusy, start };
}
