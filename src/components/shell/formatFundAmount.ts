/** Shortens a balance, as in 9,999.99, 10K or 1.1M. */
export function formatFundAmount(amount = 0): string {
  if (amount >= 1_000_000) return `${Math.round(amount / 100_000) / 10}M`;
  if (amount >= 10_000) return `${Math.floor(amount / 1000)}K`;
  return amount.toLocaleString();
}
