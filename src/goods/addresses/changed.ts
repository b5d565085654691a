import { DataEvent } from '../../core/data/data-item';

/** An address was saved, or nobody knows whether it was; the form that sent it may be gone by then. */
export const addressesChanged = new DataEvent<void>();
