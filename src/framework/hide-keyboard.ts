/** Lets go of the field that is typed into, and with it of the phone's keyboard: it would lie over what was found. */
export const hideKeyboard = () => (document.activeElement as HTMLElement | null)?.blur();
