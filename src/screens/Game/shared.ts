export { fetchCircuits } from './PVEBattles/slice';
export { reloadChallenges } from './PVPChallenges/slice';
