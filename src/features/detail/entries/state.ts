export { buildDetailState } from '../data/state';
export { type DetailParams, subjectOf } from '../data/subject';
