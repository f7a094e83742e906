export { Reports } from '../pager/Reports';
export { DayReport } from '../report/DayReport';
