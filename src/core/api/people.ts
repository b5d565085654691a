/** Who somebody is. Pages show the nickname, or else the phone number. */
export interface PersonName {
  /** May be empty. */
  nickName?: string;
  phone: string;
}

/** A player in a list of the platform. */
export interface Person extends PersonName {
  /** Picture name; may be empty. */
  headImg?: string;
  /** 0 to 8. */
  vipLevel: number;
}
