import { expect, test } from 'vitest';
import { lightTheme } from '#/theme';
import { choosePalette } from '#/theme/palette';
import { type ButtonInput, buttonStyle } from './buttonStyle';

const blue = choosePalette({ isTeacher: true, isToviBaby: false });
const teal = choosePalette({ isTeacher: false, isToviBaby: true });
const themeOf = (palette: object) => ({ ...lightTheme, colors: { ...lightTheme.colors, ...palette } });

function look(input: ButtonInput, palette: object = {}) {
  const { pressableProps, ...result } = buttonStyle(themeOf(palette), input);
  return { ...result, ...pressableProps.style[0] };
}

test('the title of a primary button can be read on each palette', () => {
  expect([look({}).textColor, look({}, blue).textColor, look({}, teal).textColor]).toEqual([
    'gray500',
    'text_active',
    'text_active',
  ]);
});

test.each<[ButtonInput, object]>([
  [{}, { variant: 'p1', backgroundColor: '#FFCA2C', indicatorColor: '#333333', paddingHorizontal: 16 }],
  [{ disabled: true }, { backgroundColor: '#FDDF5D', indicatorColor: '#CCCCCC' }],
  [
    { size: 'large', width: '45%' },
    { variant: 'p0', paddingVertical: 12, paddingHorizontal: 0, loadingIconSize: 20 },
  ],
  [{ size: 'small' }, { variant: 'p2', paddingVertical: 4, loadingIconSize: 12 }],
  [
    { type: 'secondary' },
    {
      textColor: 'accentText',
      backgroundColor: 'transparent',
      borderColor: '#FFCA2C',
      borderWidth: 0.5,
      paddingVertical: 7.5,
    },
  ],
  [
    { type: 'secondary', bordered: false },
    { borderWidth: 0, paddingVertical: 8 },
  ],
  [
    { type: 'secondary', disabled: true },
    { textColor: 'gray300', backgroundColor: '#E5E5E5', borderColor: '#E5E5E5' },
  ],
])('the look of a button with %o', (input, expected) => expect(look(input)).toMatchObject(expected));

test('a loading button keeps its colours and ignores presses', () => {
  let presses = 0;
  const onPress = () => {
    presses++;
  };
  const press = (input: ButtonInput) =>
    buttonStyle(lightTheme, { onPress, ...input }).pressableProps.onPress?.({} as never);
  press({ loading: true });
  expect(presses).toBe(0);
  press({});
  expect(presses).toBe(1);
  expect(look({ loading: true })).toMatchObject({ backgroundColor: '#FFCA2C', indicatorColor: '#333333' });
});
