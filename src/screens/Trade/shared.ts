export { default as PackStack } from './PackStack';
