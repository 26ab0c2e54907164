import { fireEvent, render, screen } from '@testing-library/react-native';
import Card from '@/components/cards/Card';
import SvgTestComponent from '.';
import { SAMPLE_SVG } from './sampleCard';

function shownSvg() {
  const image: string = screen.UNSAFE_getByType(Card).props.card.cardTemplate.images.size201;
  return Buffer.from(image.replace('data:image/svg+xml;base64,', ''), 'base64').toString();
}

test('the preview renders the entered SVG, and going back keeps the text', () => {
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
