export { NpsPrompt } from './NpsPrompt';
export { useRecommendation } from './useRecommendation';
