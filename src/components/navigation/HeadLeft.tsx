import { NavigationContext } from '@react-navigation/native';
import { type ContextType, useContext, useEffect, useState } from 'react';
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
  const navigation = useContext(NavigationContext); // there is none where a page stands in place of all screens
  const isStill = useStandsStill(navigation);
  return (
    <Pressable
      accessibilityLabel="返回"
      disabled={!isStill}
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

/** How long the second tap of a double tap may take, in ms. */
const DOUBLE_TAP = 350;

/**
 * A double tap goes back once, or it would close the whole root view: its second tap meets the button of the screen that
 * is leaving, or of the one that appears in its place.
 */
function useStandsStill(navigation: ContextType<typeof NavigationContext>) {
  const [state, setState] = useState<'still' | 'appearing' | 'leaving'>('still');
  useEffect(() => navigation?.addListener('focus', () => setState('appearing')), [navigation]);
  useEffect(() => navigation?.addListener('blur', () => setState('leaving')), [navigation]);
  useEffect(() => {
    if (state !== 'appearing') return;
    const timer = setTimeout(() => setState('still'), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [state]);
  return state === 'still';
}
