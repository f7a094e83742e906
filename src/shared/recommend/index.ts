export { NpsPrompt } from './NpsPrompt';
export { useNpsPrompt } from './useNpsPrompt';
