export { ApiClient } from './ApiClient';
export { path, type Query } from './address';
export { type Answer, type AnswerInfo, accepted, isRefused, refusal, stored } from './answer';
export { post } from './post';
