import { px, themeColors } from '#/theme';
import { Icon } from './Icon';
import { Pressable } from './Pressable';

type Props = {
  step: 'minus' | 'plus';
  /** Looks disabled, but can be pressed, for example to say why the number can't change. */
  isFaint?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** A button for one more or one less, beside the field with the number. */
export function StepButton({ step, disabled, isFaint = disabled, onPress }: Props) {
  const side = px(28);
  return (
    <Pressable
      aria-label={step === 'minus' ? '减少' : '增加'}
      disabled={disabled}
      hitSlop={(44 - side) / 2}
      onPress={onPress}
      style={{
        width: side,
        height: side,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: px(6),
        backgroundColor: themeColors.gray50,
      }}
    >
      <Icon name={step} size={px(16)} color={isFaint ? themeColors.gray200 : themeColors.gray500} />
    </Pressable>
  );
}
