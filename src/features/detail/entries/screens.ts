export { default as DodedodezScreen } from '../composer/DodedodezScreen';
export { default as ReportScreen } from '../reports/ReportScreen';
export { default as WeeklyReportScreen } from '../reports/WeeklyReportScreen';
