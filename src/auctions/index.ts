export { timeText } from './rules';
export { TimeLeftComponent } from './time-left.component';
