/*
 * Draws nothing itself, but puts a button for manual entry into the header of the screen it is
 * mounted in.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { Pressable, Text } from '#/kit';
import { px } from '#/theme';

/** Stands in the scanner's header, for a book without a code. */
export function ByHand() {
  const navigation = useNavigation<Navigation<'BookStack'>>();
  // A layout effect runs before the screen is painted, so the header doesn't first appear without
  // the button.
  useLayoutEffect(() => {
    const headerRight = () => (
      <Pressable
        onPress={() => navigation.replace('BookCreateScreen')}
        style={{ height: 44, justifyContent: 'center', paddingHorizontal: px(16) }}
      >
        <Text variant="p1" color="white">
          手动录入
        </Text>
      </Pressable>
    );
    navigation.setOptions({ headerRight, headerRightContainerStyle: { minWidth: 100 } });
  }, [navigation]);
  return null;
}
