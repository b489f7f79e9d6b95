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
const MAX_PERCENT = 95;

const FAILED = '导出失败，请稍后再试';

/** Lets the platform make a PDF of an album, and offers it once it is finished. `percent` is undefined if none is being made. */
export function usePdfExport(archivesId: Id, name: string) {
  const user = userStore();
  const [progress] = useState(() => exportProgress(user, archivesId));
  const [isRunning, setIsRunning] = useState(false);
  const [percent, setPercent] = useState(0);
  const [finishedPdf, setFinishedPdf] = useState<string>();
  const { send } = useSender();
  const page = usePage();

  /** Closes the dialog that says that the export is running. */
  const closeNotice = useRef<() => void>(undefined);

  const endExport = () => {
    closeNotice.current?.();
    setIsRunning(false);
    setPercent(0);
    void progress.remove();
  };
  const offerPdf = (address: string) => offerFile(address, `${name}档案`);
  const findPdf = () => archivesExportApi({ archivesId });

  const polling = usePolling({
    ask: () => send(() => archivesExportStatusApi({ archivesId })),
    pause: 2000,
    onAnswer({ mid, status }) {
      if (!mid || !status) return isRunning; // the platform may not know yet of an export that has just started
      if (status === 3) {
        const nextPercent = isRunning ? Math.min(percent + 1, MAX_PERCENT) : percent;
        setIsRunning(true);
        setPercent(nextPercent);
        void progress.save(nextPercent);
        return true;
      }
      endExport();
      if (status === 2) toast.middle(FAILED);
      if (status === 1) finish();
      return false;
    },
  });
  const finish = () =>
    send(findPdf).then(
      (address) => (address ? setFinishedPdf(address) : toast.middle(FAILED)),
      () => {}, // the request client has shown the error
    );
  // The user may be editing a record above the album by then: the file is offered when they come back.
  const offerFinishedPdf = useEffectEvent((address: string) => {
    setFinishedPdf(undefined);
    page.runInRoot(() => offerPdf(address));
  });
  useFocusEffect(
    useCallback(() => {
      if (finishedPdf) offerFinishedPdf(finishedPdf);
    }, [finishedPdf]),
  );

  const resume = useEffectEvent((savedPercent?: number) => {
    if (savedPercent === undefined) return;
    setPercent(savedPercent);
    polling.start();
  });
  useEffect(() => void progress.read().then(resume), [progress]);

  const startExport = () => {
    polling.stop(); // or the PDF could be offered twice
    return findPdf().catch((error) => {
      polling.start();
      throw error;
    });
  };
  const starting = useAction(startExport, {
    next(address) {
      if (address) {
        endExport();
        return offerPdf(address);
      }
      setIsRunning(true);
      void progress.save(percent); // the user may leave the album before the first answer
      polling.start();
      closeNotice.current = alert({
        title: '提示',
        content: '导出中，导出进度请看页面右上角，导出完成会自动弹窗提示哦',
        actions: [{ text: '我知道了' }],
      });
    },
  });

  return { percent: isRunning ? percent : undefined, isBusy: starting.isBusy, start: starting.run };
}
