import { memo, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { type StoreApi, useStore } from 'zustand';
import { Text } from '#/kit';
import { themeColors } from '#/theme';

type Props = {
  letters: readonly string[];
  /** The marked letter; if it isn't in `letters`, the first is marked. A store, so that a change doesn't re-render the list. */
  current: StoreApi<string>;
  onSelect: (letter: string) => void;
};

/** An index at the right edge of a list: the user taps a letter, or slides a finger along the letters. */
export function LetterIndex({ letters, current: marked, onSelect }: Props) {
  const chosen = useStore(marked);
  const current = letters.includes(chosen) ? chosen : (letters[0] ?? '');
  const fullHeight = CELL * letters.length;
  const [height, setHeight] = useState(fullHeight);
  const lastTouched = useRef<string>(undefined);

  const select = (letter: string | undefined) => {
    if (!letter) return;
    marked.setState(letter, true);
    onSelect(letter);
  };
  const handleTouch = ({ nativeEvent }: GestureResponderEvent) => {
    const letter = letters[Math.floor((nativeEvent.locationY / height) * letters.length)];
    if (letter !== lastTouched.current) select(letter);
    lastTouched.current = letter;
  };

  return (
    <View pointerEvents="box-none" style={styles.edge}>
      <View
        accessible
        role="slider"
        aria-label="字母索引"
        aria-valuetext={current}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          select(letters[letters.indexOf(current) + (nativeEvent.actionName === 'increment' ? 1 : -1)])
        }
        pointerEvents="box-only"
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          lastTouched.current = undefined;
          handleTouch(event);
        }}
        onResponderMove={handleTouch}
        style={[styles.letters, { height: fullHeight }]}
      >
        {letters.map((letter) => (
          <Letter key={letter} letter={letter} isCurrent={letter === current} />
        ))}
      </View>
    </View>
  );
}

const Letter = memo(function Letter({ letter, isCurrent }: { letter: string; isCurrent: boolean }) {
  return (
    <View style={styles.cell}>
      <View style={[styles.circle, isCurrent && { backgroundColor: themeColors.primary200 }]}>
        <Text style={[styles.letter, isCurrent && { color: themeColors.textColor }]}>{letter}</Text>
      </View>
    </View>
  );
});

/** How much of the rows the index covers. */
export const LETTERS_WIDTH = 50;
const CELL = 20;

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, bottom: 0, right: 0, width: LETTERS_WIDTH, justifyContent: 'center' },
  // If the window isn't high enough, the letters move closer together.
  letters: { flexShrink: 1 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  circle: { width: CELL, height: CELL, borderRadius: CELL / 2, alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 10, fontWeight: 'bold', color: themeColors.gray400 },
});
