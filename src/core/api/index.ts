export { ApiClient } from './ApiClient';
export { path, type Query } from './address';
export { type Answer, type AnswerInfo, isRefused, refusal } from './answer';
