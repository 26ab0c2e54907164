import type { ImageRequireSource } from 'react-native';
import { useAppSelector } from '@/core/store';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { Divider, ExplainedStep } from './ExplainedStep';

interface Props {
  componentId: string;
  handleConfirm: () => void;
  image: ImageRequireSource;
  title: string;
  message: string;
  priceLabel: string;
}

/** Asks whether to move a token to the owner's wallet or back. Both cost the same. */
export function WalletTransfer({ handleConfirm, message, ...step }: Props) {
  const price = useAppSelector(({ app }) => app.settings.eth?.tradeCost);
  return (
    <ExplainedStep {...step} price={price} onConfirm={handleConfirm}>
      <Text style={[texts.body, { textAlign: 'center' }]}>{message}</Text>
      <Divider />
    </ExplainedStep>
  );
}
