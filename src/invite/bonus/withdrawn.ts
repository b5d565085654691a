import { DataEvent } from '../../core/data/data-item';

/** Money went out, or nobody knows whether it did; the page that asked may be gone by then. */
export const withdrawn = new DataEvent<void>();
