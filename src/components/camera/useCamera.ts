import { useEffect, useEffectEvent, useState } from 'react';
import { useInFront } from '#/components/navigation/useInFront';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { cameraPermission } from '#/device/camera';
import type { PermissionAnswer } from '#/device/permissionTypes';

/** Why there is no picture. "denied": the user can still be asked. "missing": no camera, or another app holds it. */
export type CameraProblem = Exclude<PermissionAnswer, 'granted'> | 'missing';

const getPermission = (shouldAsk: boolean) => cameraPermission(shouldAsk).catch(() => 'denied' as const);

/** Asks for the camera permission when the page opens. Returns whether to render a `CameraView`, or what the problem is. */
export function useCamera() {
  const [state, setState] = useState<'granted' | CameraProblem>();
  const isInFront = useInFront();

  const check = async (shouldAsk: boolean) => setState(await getPermission(shouldAsk));
  const open = useEffectEvent(() => void check(true));
  useEffect(() => open(), []);
  useOnReturn(() => void check(false)); // from the system's settings, for example

  return {
    /** False while another page covers this one: only one `CameraView` at a time can use the phone's camera. */
    isOn: state === 'granted' && isInFront,
    problem: state === 'granted' ? undefined : state,
    ask: () => check(true),
    /** For `onMountError`. */
    async fail() {
      // A browser asks the user only when the `CameraView` is mounted, and the user may have refused.
      const permission = await getPermission(false);
      setState(permission === 'never_ask_again' ? permission : 'missing');
    },
  };
}
