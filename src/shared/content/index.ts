export { ContentScreenStyles } from './ContentScreenStyles';
