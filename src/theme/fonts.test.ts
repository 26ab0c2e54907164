import { fontNumberBold, fontWeightBlack } from './fonts';

test('iOS selects a font by family and weight, Android only by file', () => {
  expect(fontWeightBlack((styles) => styles.ios)).toEqual({ fontFamily: 'Poppins', fontWeight: '900' });
  expect(fontWeightBlack((styles) => styles.default)).toEqual({ fontFamily: 'Poppins-Black' });
  expect(fontWeightBlack((styles) => styles.web)).toEqual({
    fontFamily: 'Poppins-Black, sans-serif',
    fontWeight: '900',
  });
  expect(fontNumberBold((styles) => styles.default)).toEqual({ fontFamily: 'Termina W05 Bold' });
  // Otherwise, browsers without a Hindi font would show boxes instead of Hindi titles.
  expect(fontNumberBold((styles) => styles.web).fontFamily).toContain('Poppins');
});
