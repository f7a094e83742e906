// Screens reach this through `useDemoSets` only. Imported outright, the sets would join the code that everybody loads.
export { DemoApi } from './DemoApi';
export { DemoHealthScoreData } from './proState';
