/*
 * Records a voice message with one main button, whose meaning follows the state of
 * `useVoiceRecorder`: start, pause or resume. Two smaller buttons, to record again or to send,
 * appear once there is a recording that isn't running. Sending stops the recorder, hands the
 * file's URI to the caller's `update` callback and closes the screen.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { babyTaskImages } from '#/assets/images/babyTask';
import { getRecordAudioPermissions } from '#/components/media/permissions';
import { SoundWave } from '#/components/media/players/SoundWave';
import type { ScreenProps } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { Pressable, Text } from '#/kit';
import { themeColors, unitWidth } from '#/theme';
import { counterText } from './counterText';
import { useVoiceRecorder } from './useVoiceRecorder';

type Params = { update: (uri: string) => void };

/** Records a voice message and passes its file URI to the caller. */
export function AudioRecorderScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { state, position, ...recorder } = useVoiceRecorder();
  // While recording, neither small button is shown, so the user has to pause before sending or
  // starting again.
  const hasRecording = state === 'paused' || state === 'stopped';
  // Idle and stopped don't count as unsaved; a paused recording does, since it can still be
  // resumed or sent.
  useUnsavedChanges(state === 'recording' || state === 'paused', '录音尚未发送');

  // The URI comes from stopping the recorder, so that has to happen first. Without a URI the
  // caller isn't called and the result is false.
  const finish = async () => {
    const uri = await recorder.stop();
    if (!uri) return false;
    route.params?.update?.(uri);
  };
  const sending = useAction(finish, { closes: true });
  // Picks the button by state. A stopped recorder has no entry of its own and uses that of `idle`,
  // so the main button then starts a new recording.
  const mainButton = {
    idle: {
      name: '开始录音',
      icon: babyTaskImages.startAudioIcon,
      // `start` is handed over as a callback instead of being called here, so asking for the
      // permission comes first.
      onPress: () => getRecordAudioPermissions(recorder.start),
    },
    recording: { name: '暂停', icon: babyTaskImages.pauseAudioIcon, onPress: recorder.pause },
    paused: { name: '继续录音', icon: babyTaskImages.playAudioIcon, onPress: recorder.resume },
  }[state === 'stopped' ? 'idle' : state];

  return (
    <Container>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 60 * unitWidth }}>
        <SoundWave isMoving={state === 'recording'} />
        <Text variant="h0" style={{ fontVariant: ['tabular-nums'] }}>
          {counterText(position)}
        </Text>
        <View style={{ flexDirection: 'row', alignItems: 'center' }}>
          <SmallButton title="重录" isShown={hasRecording} onPress={recorder.restart}>
            <RoundIcon icon={babyTaskImages.resetAudioIcon} size={80 * unitWidth} color={themeColors.gray50} />
          </SmallButton>
          {/* The `key` makes each state a new button, so that a double tap doesn't press the next one too. */}
          <Pressable key={mainButton.name} aria-label={mainButton.name} onPress={mainButton.onPress}>
            <RoundIcon icon={mainButton.icon} size={160 * unitWidth} color={themeColors.primaryColor} />
          </Pressable>
          <SmallButton title="发送" isShown={hasRecording} onPress={sending.run}>
            <RoundIcon icon={babyTaskImages.suerAudioIcon} size={80 * unitWidth} color={themeColors.successColor} />
          </SmallButton>
        </View>
      </View>
    </Container>
  );
}

type SmallButtonProps = { title: string; isShown: boolean; onPress: () => void; children: ReactNode };

/** Keeps its place while it is hidden. */
function SmallButton({ title, isShown, onPress, children }: SmallButtonProps) {
  // The outer view has a fixed width and is rendered even when the button is not, so the main
  // button stays centred.
  return (
    <View style={{ width: 200 * unitWidth, alignItems: 'center' }}>
      {isShown && (
        <Pressable onPress={onPress} style={{ alignItems: 'center', gap: 12 * unitWidth }}>
          {children}
          <Text variant="p1">{title}</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Half the size as radius makes a circle. The icon takes 55% of it: a button of 160 units holds an
 * icon of 88.
 */
function RoundIcon({ icon, size, color }: { icon: ImageSourcePropType; size: number; color: string }) {
  return (
    <View
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: size / 2,
        backgroundColor: color,
      }}
    >
      <Image source={icon} style={{ width: size * 0.55, height: size * 0.55 }} />
    </View>
  );
}
