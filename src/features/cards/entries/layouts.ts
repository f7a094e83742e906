export { isLayoutKey, type LayoutKey } from '../layoutKeys';
