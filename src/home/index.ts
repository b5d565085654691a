// What other features use of the home tab.
export { AppCenterComponent } from './icons/app-center.component';
