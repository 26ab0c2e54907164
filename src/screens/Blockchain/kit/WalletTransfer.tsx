import type { ImageRequireSource } from 'react-native';
import { useAppSelector } from '@/core/store';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { Divider, ExplainedStep } from './ExplainedStep';

interface Props {
  componentId: string;
  handleConfirm: () => void;
  picture: ImageRequireSource;
  title: string;
  message: string;
  priceLabel: string;
}

/** A token's way to a wallet or back; both cost the same. */
export function WalletTransfer({ handleConfirm, message, ...step }: Props) {
  const price = useAppSelector(({ app }) => app.settings.eth?.tradeCost);
  return (
    <ExplainedStep {...step} price={price} onConfirm={handleConfirm}>
      <Text style={[texts.body, { textAlign: 'center' }]}>{message}</Text>
      <Divider />
    </ExplainedStep>
  );
}
