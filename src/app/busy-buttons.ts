import { outsideZone } from '../core/util/outside-zone';

/** While a button's work is under way, a tap on it does nothing. It doesn't reach what lies under the button, either. */
export function holdBusyButtons() {
  const hold = (event: Event) => {
    if (!(event.target as Element).closest('button[aria-busy="true"]')) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  outsideZone(() => document.addEventListener('click', hold, true));
}
