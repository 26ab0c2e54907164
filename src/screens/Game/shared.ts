export { fetchCircuits } from './PVEBattles/slice';
