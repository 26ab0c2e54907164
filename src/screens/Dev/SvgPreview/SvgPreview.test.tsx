import { fireEvent, render, screen } from '@testing-library/react-native';
import Card from '@/components/cards/Card';
import SvgTestComponent from '.';
import { SAMPLE_SVG } from './sampleCard';

function shownSvg() {
  const picture: string = screen.UNSAFE_getByType(Card).props.card.cardTemplate.images.size201;
  return Buffer.from(picture.replace('data:image/svg+xml;base64,', ''), 'base64').toString();
}

test('the preview shows the text, and going back keeps it', () => {
  render(<SvgTestComponent />);
  fireEvent.press(screen.getByLabelText('Preview'));
  expect(shownSvg()).toBe(SAMPLE_SVG);
  fireEvent.press(screen.getByLabelText('Edit'));
  fireEvent.changeText(screen.getByLabelText('SVG'), '<svg>ø→</svg>');
  fireEvent.press(screen.getByLabelText('Preview'));
  expect(shownSvg()).toBe('<svg>ø→</svg>');
  fireEvent.press(screen.getByLabelText('Edit'));
  expect(screen.getByLabelText('SVG').props.value).toBe('<svg>ø→</svg>');
  fireEvent.press(screen.getByLabelText('Clear'));
  fireEvent.press(screen.getByLabelText('Preview'));
  expect(shownSvg()).toBe('');
});
