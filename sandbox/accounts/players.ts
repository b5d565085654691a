/** Someone with an account on the platform. */
export interface Player {
  id: number;
  phone: string;
  nickName: string;
  /** Picture name. */
  headImg?: string;
  /** 1 man, 2 woman. */
  sex?: number;
  /** "1995-08-12", and the area code of where the player lives. */
  birthday?: string;
  address?: string;
  /** The one of the player's guilds that stands for them. */
  mainGuildId?: number;
  frozen?: boolean;
  /** Signs in without an SMS code. */
  password?: string;
  /** Six digits that sign the calls which ask for it. */
  payPassword?: string;
  /** Wrong pay passwords since the last right one. */
  wrongSignatures?: number;
  /** What the sandbox does on purpose when this player signs in. */
  trial?: 'payPassword' | 'puzzle' | 'lostConnection';
}

/** Who is there from the start. All but the first show one case each, told by `about`. */
export const cast: (Omit<Player, 'id'> & { about: string })[] = [
  {
    phone: '13812345678',
    nickName: '沈知意',
    headImg: 'woman-12.png',
    sex: 2,
    password: 'xinghuo',
    payPassword: '123456',
    about: 'pay password 123456',
  },
  { phone: '13900000001', nickName: '周望舒', headImg: 'woman-13.png', sex: 2, about: 'has no pay password yet' },
  { phone: '13900000002', nickName: '顾南风', headImg: 'man-12.png', sex: 1, frozen: true, about: 'frozen' },
  {
    phone: '13900000003',
    nickName: '林晚照',
    headImg: 'woman-14.png',
    sex: 2,
    payPassword: '123456',
    trial: 'payPassword',
    about: 'signing in asks for the pay password, 123456; any other is refused',
  },
  {
    phone: '13900000004',
    nickName: '程远舟',
    headImg: 'man-13.png',
    sex: 1,
    trial: 'payPassword',
    about: 'signing in asks for a pay password, and none is set',
  },
  {
    phone: '13900000005',
    nickName: '许清和',
    headImg: 'man-14.png',
    sex: 1,
    trial: 'puzzle',
    about: 'each SMS code asks for the slider puzzle',
  },
  {
    phone: '13900000006',
    nickName: '唐听雨',
    headImg: 'woman-11.png',
    sex: 2,
    trial: 'lostConnection',
    about: 'the connection breaks at the first confirm, the second one works',
  },
];
