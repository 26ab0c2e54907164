export { CraftingSummary } from './CraftingSummary';
