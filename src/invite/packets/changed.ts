import { DataEvent } from '../../core/data/data-item';

/** A packet was paid, or nobody knows whether it was; the page that paid it may be gone by then. */
export const packetsChanged = new DataEvent<void>();
