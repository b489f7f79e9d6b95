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

/** The highest percentage until the PDF is finished: the platform doesn't report its progress, so it is only estimated. */
const MOST = 95;

const FAILED = '导出失败，请稍后再试';

/** Has the platform make a PDF of an album, and offers it once it is finished. `percent` is undefined if none is being made. */
export function usePdfExport(archivesId: Id, name: string) {
  const user = userStore();
  const [progress] = useState(() => exportProgress(user, archivesId));
  const [isRunning, setIsRunning] = useState(false);
  const [percent, setPercent] = useState(0);
  const [made, setMade] = useState<string>();
  const { send } = useSender();
  const page = usePage();

  /** Closes the dialog that says that the export is running. */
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
    onAnswer({ mid, status }) {
      if (!mid || !status) return isRunning; // the platform may not know yet of an export that has just started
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
      () => {}, // the request client has shown the error
    );
  // The user may be editing a record above the album by then: the file is offered when they come back.
  const offerMade = useEffectEvent((address: string) => {
    setMade(undefined);
    page.runInRoot(() => offer(address));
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
