/** What a choice brings about. */
export interface Outcome {
  /** For the company's event records. */
  desc: string;
  /** Goods or money that come into the warehouse, and that go: "id,num;id,num". */
  gain?: string;
  cost?: string;
  brand?: number;
  /** For so many hours the company makes more, a fraction of everything. */
  harvest?: { name: string; more: number; hours: number };
}
interface Choice {
  desc: string;
  outcome: Outcome;
  /** The story that follows. */
  next?: number;
}
export interface Story {
  id: number;
  /** Names its scene, too, if `storyScenes` has one. */
  title: string;
  content: string;
  chooses: Choice[];
}

const story = (id: number, title: string, content: string, ...chooses: Choice[]): Story => ({
  id,
  title,
  content,
  chooses,
});

/** Those that begin something come by themselves; the others follow from an answer. */
export const beginnings = [1, 5, 6, 7, 8];

export const stories: Story[] = [
  story(
    1,
    '暴雨将至',
    '气象台刚刚发布暴雨预警，门外还堆着一批没来得及入库的货。大家都看着你。',
    {
      desc: '全员上阵，连夜抢运',
      next: 2,
      outcome: { desc: '暴雨前全员抢运，付出加班费 60 金币。', cost: '2,60' },
    },
    { desc: '盖好油布，听天由命', next: 3, outcome: { desc: '暴雨来时，货物只盖着一层油布。' } },
  ),
  story(
    2,
    '丰收时节',
    '雨过天晴，货物一件没少。街坊们赶来道贺，员工们还有使不完的劲。',
    {
      desc: '趁热打铁，加紧生产',
      next: 4,
      outcome: { desc: '大家干劲十足。', harvest: { name: '干劲十足', more: 0.1, hours: 24 } },
    },
    { desc: '放半天假，让大家补觉', next: 4, outcome: { desc: '体恤员工的名声传开了，品牌度 +3。', brand: 3 } },
  ),
  story(
    3,
    '受潮的货箱',
    '有几箱货进了水，卖相差了些，味道还是好的。',
    { desc: '低价处理给街坊', outcome: { desc: '处理受潮货物，收入 80 金币。', gain: '2,80' } },
    { desc: '当作福利分给员工', outcome: { desc: '员工们很高兴，品牌度 +2。', brand: 2 } },
  ),
  story(
    4,
    '记者上门',
    '晚报记者听说了抢运的故事，想给公司做一期专访。',
    { desc: '大方受访，讲讲公司的理念', outcome: { desc: '专访登上头版，品牌度 +8。', brand: 8 } },
    { desc: '把版面让给员工', outcome: { desc: '员工们成了明星，品牌度 +6。', brand: 6 } },
  ),
  story(
    5,
    '贵客来访',
    '一位外地客商慕名而来，想先看看样品，再谈长期合作。',
    {
      desc: '设宴款待，好好聊聊',
      outcome: {
        desc: '宴请客商花去 100 金币，订单随后就到。',
        cost: '2,100',
        harvest: { name: '大单在手', more: 0.2, hours: 24 },
      },
    },
    { desc: '清茶一杯，让产品说话', outcome: { desc: '客商留下 120 金币定金。', gain: '2,120' } },
  ),
  story(
    6,
    '机器异响',
    '老机器又冒烟了。师傅说能修，也说早该换了。',
    {
      desc: '花钱大修',
      outcome: {
        desc: '大修花去 150 金币，机器焕然一新。',
        cost: '2,150',
        harvest: { name: '焕然一新', more: 0.15, hours: 48 },
      },
    },
    { desc: '拆下零件，凑合着用', outcome: { desc: '拆下 6 个精密螺丝留作备用。', gain: '9309,6' } },
  ),
  story(
    7,
    '员工生日',
    '有位员工今天过生日，大家悄悄备好了蛋糕，就等你一句话。',
    { desc: '请全城的顾客一起来', outcome: { desc: '生日会花去 80 金币，品牌度 +6。', cost: '2,80', brand: 6 } },
    { desc: '关起门来，自己人热闹', outcome: { desc: '分到两块蛋糕，品牌度 +1。', gain: '9406,2', brand: 1 } },
  ),
  story(
    8,
    '山路塌方',
    '运货的山路被落石堵住了，司机打电话回来问怎么办。',
    { desc: '雇人清路，顺便帮帮别人', outcome: { desc: '清路花去 90 金币，品牌度 +7。', cost: '2,90', brand: 7 } },
    { desc: '绕道走，沿途收点木料', outcome: { desc: '司机带回 15 根原木。', gain: '9201,15' } },
  ),
];
