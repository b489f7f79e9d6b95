import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Image } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable } from '#/kit';
import { onBackPressed } from '#/services/host';
import { unitWidth } from '#/theme';

type Props = {
  /** Replaces going back. */
  onPress?: () => void;
  /** "light" for dark or see-through headers. */
  type?: string;
  isBottomTab?: boolean;
};

/** The back button of every header: one screen back, or out of the root view when nothing is left. */
export function HeadLeft({ onPress, type, isBottomTab }: Props) {
  const navigation = useContext(NavigationContext); // undefined on a page that replaces all screens, such as an error page
  return (
    <Pressable
      aria-label="返回"
      onPress={onPress ?? (() => onBackPressed(navigation))}
      style={({ pressed }) => ({
        width: 48,
        height: 48,
        borderRadius: 24,
        alignItems: 'center',
        justifyContent: 'center',
        marginLeft: isBottomTab ? -16 : 0,
        backgroundColor: pressed ? 'rgba(0,0,0,0.06)' : 'transparent',
      })}
    >
      <Image
        source={type === 'light' ? commonImages.goBackLightIcon : commonImages.goBackIcon}
        style={{ width: 23 * unitWidth, height: 40 * unitWidth }}
        resizeMode="contain"
      />
    </Pressable>
  );
}
