import { hideString } from '../core/util/texts';

/** A player's own number on his own pages: one star for each digit that is hidden. */
export const maskedPhone = (phone: string | undefined) => (phone ? hideString(phone, 3, 4) : '');
