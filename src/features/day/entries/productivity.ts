export { ProductivityHelpers, type Tint } from '../productivity';
