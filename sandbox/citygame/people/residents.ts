/** Someone who lives in the world without an account on the platform. */
export interface Resident {
  id: number;
  nickName: string;
  headImg: string;
  cityId: number;
  influence: number;
}

const resident = (id: number, nickName: string, face: string, cityId: number, influence: number): Resident => ({
  id,
  nickName,
  headImg: `${face}.png`,
  cityId,
  influence,
});

/** The people a player gets to know: they speak in the channels and look for friends. */
export const neighbours: Resident[] = [
  resident(1001, '陆行舟', 'man-1', 1, 860),
  resident(1002, '林溪', 'woman-1', 1, 640),
  resident(1003, '苏映雪', 'woman-2', 1, 520),
  resident(1004, '顾川', 'man-2', 2, 780),
  resident(1005, '江雨薇', 'woman-3', 1, 310),
  resident(1006, '陈砚之', 'man-3', 2, 450),
  resident(1007, '白露', 'woman-4', 3, 260),
  resident(1008, '宋怀瑾', 'man-4', 3, 390),
  resident(1009, '秦越', 'man-5', 1, 420),
  resident(1010, '方晴', 'woman-5', 2, 280),
];

const surnames = [...'王李张刘陈杨黄赵吴周徐孙马朱胡郭何高罗郑梁谢韩唐冯于董萧程曹'];
const women = ['思远', '雅琴', '若兰', '静姝', '梓涵', '晓彤', '安然', '明月', '诗雨', '可心'];
const men = ['子墨', '浩然', '建国', '志强', '俊杰', '文博', '一鸣', '承泽', '天佑', '立新'];

/** Everybody else: names in the rankings and owners of companies. */
const crowd: Resident[] = surnames.flatMap((surname, index) => {
  const [woman, man] = [women[index % 10], men[(index * 3) % 10]];
  const picture = (kind: string, first: number) => `${kind}-${first + (index % 5)}.png`;
  const person = (given: string, headImg: string, offset: number) => ({
    id: 1101 + index * 2 + offset,
    nickName: surname + given,
    headImg,
    // Two of three live in the large city.
    cityId: [1, 1, 1, 1, 2, 3][(index + offset) % 6],
    influence: 20 + ((index * 37 + offset * 91) % 230),
  });
  return [person(woman, picture('woman', 6), 0), person(man, picture('man', 6), 1)];
});

export const residents: Resident[] = [...neighbours, ...crowd];
