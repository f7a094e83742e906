export { buildDetailState } from '../data/state';
export { type DetailParams, toDetailSubject } from '../data/subject';
