import { hidePhone } from '../../src/core/util/texts';

/** Somebody who came to the platform by an invitation and has no account that one could sign in to. */
export interface Guest {
  id: number;
  nickName: string;
  /** Masked, as others see it. */
  phone: string;
  headImg: string;
  vipLevel: number;
  /** He has bound his WeChat account. */
  isBind: boolean;
}

const surnames = [...'沈韩杨朱秦尤许何吕施张孔曹严华金魏陶姜戚谢邹喻柏水窦章云苏潘葛奚范彭郎'];
const names = ['知夏', '予安', '星河', '南乔', '书白', '清欢', '念慈', '子衿', '闻笛', '晚晴', '怀谷', '若溪'];
const firstId = 30_001;

/** The next one who comes; the same every time the sandbox starts. */
export function guest(index: number): Guest {
  const name = surnames[(index * 5) % surnames.length] + names[(index * 7) % names.length];
  const face = index % 2 ? 'man' : 'woman';
  return {
    id: firstId + index,
    nickName: index % 6 === 4 ? '' : name, // some never choose one
    phone: hidePhone(String(15_800_000_000 + ((index * 7_919_123) % 99_999_999))),
    headImg: `${face}-${1 + (index % 10)}.png`,
    vipLevel: [0, 1, 0, 2, 0, 0, 3, 1][index % 8],
    isBind: index % 3 === 0,
  };
}
