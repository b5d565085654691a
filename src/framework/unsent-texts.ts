import { outsideZone } from '../core/util/outside-zone';

/** The player has written in them; what a page filled in by itself is nobody's loss. */
const written = new WeakSet<EventTarget>();
/** What outlives a new start, as JSON. */
export const keptTexts: (() => string)[] = [];

export function watchTexts() {
  outsideZone(() => document.addEventListener('input', ({ target }) => target && written.add(target), true));
}
/** There is a text that would be lost if the app started anew now. */
export function hasUnsentText(fields = 'textarea'): boolean {
  const kept = keptTexts.map(tell => tell()).join();
  return Array.from(document.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>(fields)).some(
    field => written.has(field) && field.value.trim() && !kept.includes(JSON.stringify(field.value)),
  );
}
