export { reloadOpenChallenges } from './PVPChallenges/slice';
export { withMaintenance } from './withMaintenance';
