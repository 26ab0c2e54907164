import { fontNumberBold, fontWeightBlack } from './fonts';

test('iOS goes by family and weight, every other platform by the file alone', () => {
  expect(fontWeightBlack((styles) => styles.ios)).toEqual({ fontFamily: 'Poppins', fontWeight: '900' });
  expect(fontWeightBlack((styles) => styles.default)).toEqual({ fontFamily: 'Poppins-Black' });
  expect(fontNumberBold((styles) => styles.default)).toEqual({ fontFamily: 'Termina W05 Bold' });
});
