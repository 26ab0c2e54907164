export { reloadChallenges } from './PVPChallenges/slice';
export { withMaintenance } from './withMaintenance';
