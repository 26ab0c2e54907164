import { fontNumberBold, fontWeightBlack } from './fonts';

test('iOS goes by family and weight, Android by the file alone', () => {
  expect(fontWeightBlack((styles) => styles.ios)).toEqual({ fontFamily: 'Poppins', fontWeight: '900' });
  expect(fontWeightBlack((styles) => styles.default)).toEqual({ fontFamily: 'Poppins-Black' });
  expect(fontWeightBlack((styles) => styles.web)).toEqual({
    fontFamily: 'Poppins-Black, sans-serif',
    fontWeight: '900',
  });
  expect(fontNumberBold((styles) => styles.default)).toEqual({ fontFamily: 'Termina W05 Bold' });
  // Hindi titles would be boxes in browsers without a font of their own for them.
  expect(fontNumberBold((styles) => styles.web).fontFamily).toContain('Poppins');
});
