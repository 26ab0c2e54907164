export { reloadChallenges } from './PVPChallenges/slice';
