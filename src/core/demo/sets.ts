// Screens import this only through `useDemoData`. A direct import would add the demo data to the bundle that every user
// loads.
export { DemoApi } from './DemoApi';
export { DemoHealthScoreData } from './proState';
