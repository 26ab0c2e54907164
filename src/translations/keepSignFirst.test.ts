import { i18n } from './i18n';
import { keepSignFirst } from './keepSignFirst';

test('an amount keeps its sign in front in a right-to-left language', async () => {
  expect(keepSignFirst('$12.50')).toBe('$12.50');
  await i18n.changeLanguage('sa-AR');
  expect(keepSignFirst('$12.50')).toBe('\u200e$12.50');
});
