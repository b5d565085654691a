import { expect, it } from 'vitest';
import { companiesOf } from './companies';
import { takesFingers, tapAt } from './fingers';
import { Phone, usePhones } from './phone';

const openPhone = usePhones();
const phoneNumber = '13900001111';

/** What the player does whom the tutorial leads: reads, and taps the very spot that the finger shows. */
function follower({ page }: Phone) {
  const finger = page.locator('cg-game-guide .finger');
  const speech = page.getByRole('dialog', { name: '新手引导' });
  return {
    speech,
    async read(text: string) {
      await speech.getByText(text).waitFor();
      await page.waitForTimeout(600); // nobody reads faster
      await speech.getByRole('button', { name: '确定' }).tap();
    },
    /** Taps until the tutorial takes the next step. */
    async tapThere(next: () => Promise<unknown>) {
      await finger.and(page.locator('[aria-busy=false]')).waitFor();
      await finger.evaluate(element => Promise.all(element.getAnimations().map(({ finished }) => finished))); // it glides there
      const { x, y, width, height } = (await finger.boundingBox())!;
      const down = (await finger.getAttribute('class'))?.includes('down');
      await tapAt(page, x + width / 2, down ? y + height * 0.9 : y + height * 0.1);
      await next();
    },
  };
}

it('leads a new player to a first exploration, its reward and the farm, also when the page is loaded anew', async () => {
  const phone = await openPhone('', { viewport: { width: 320, height: 568 } });
  const { page, signIn, sandbox, errors } = phone;
  const { read, speech, tapThere } = follower(phone);
  const { accounts, cityGame } = sandbox.world;
  await signIn(phoneNumber);
  await page.getByLabel('昵称').fill('初来乍到');
  await page.getByRole('button', { name: '确定' }).tap();

  // A double tap reads one text, not two.
  await speech.getByText('欢迎来到《商途星火》').waitFor();
  await page.waitForTimeout(600);
  await speech.getByRole('button').evaluate((button: HTMLElement) => [button.click(), button.click()]);
  await read('请点击【探险】');
  const { guide } = cityGame.people.citizen(accounts.byPhone(phoneNumber)!.id);
  await expect.poll(() => guide.size).toBeGreaterThan(0); // the server has heard of the welcome
  await page.reload();
  await read('请点击【探险】');
  await tapThere(() => page.getByRole('dialog', { name: '探险' }).waitFor());
  const sent: string[] = [];
  await page.route('**/rpc/v0', async (route, request) => {
    const { method } = request.postDataJSON();
    sent.push(method);
    if (method === 'cityGameResource.getResourceConfigs') await page.waitForTimeout(1000); // the names of what was found
    await route.continue();
  });
  await tapThere(async () => {
    const { x, y, width, height } = (await page.getByRole('button', { name: '开始探险' }).boundingBox())!;
    await takesFingers(page);
    for (let taps = 0; taps < 3; taps++) await page.touchscreen.tap(x + width / 2, y + height / 2);
    await page.getByText('获得奖励：').waitFor();
  });
  await page.unrouteAll({ behavior: 'wait' });
  expect(sent.filter(method => method === 'cityGameResource.luckDraw')).toHaveLength(1);
  // The box stays until its result has been seen; people press again. The browser's back closes it, too.
  const goesOn = async () => {
    await page.goBack();
    return page.getByText('恭喜你完成首次探险').isVisible();
  };
  await expect.poll(goesOn, { interval: 1000 }).toBe(true);
  await page.reload();
  await read('恭喜你完成首次探险');
  await tapThere(() => page.getByRole('button', { name: '领取' }).first().tap());
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: '返回' }).tap();

  await read('先去创建一个【农场】');
  await tapThere(() => page.getByRole('dialog', { name: '农场' }).waitFor());
  await tapThere(() => page.getByRole('dialog', { name: '农场' }).waitFor({ state: 'detached' }));
  // the finger’s own button has the name of the one it points at
  await page.getByRole('button', { name: '创办公司' }).first().waitFor();
  await tapThere(() => page.getByRole('button', { name: '创建农场' }).first().waitFor());
  expect(errors).toEqual([]);
});

it('goes on after the player’s first sale, until all has been said', async () => {
  const phone = await openPhone('', { viewport: { width: 768, height: 1024 } });
  const { page, signIn, sandbox, errors } = phone;
  const { read, tapThere } = follower(phone);
  const { accounts, cityGame } = sandbox.world;
  await signIn(phoneNumber);
  await page.getByLabel('昵称').fill('初来乍到');
  const { guide } = cityGame.people.citizen(accounts.byPhone(phoneNumber)!.id);
  for (const done of [1, 17, 2, 13]) guide.add(done);
  await page.getByRole('button', { name: '确定' }).tap();
  const backFrom = async (title: string) => {
    const button = page.getByTitle(title).getByLabel('返回');
    await button.tap();
    await button.waitFor({ state: 'detached' });
  };

  await read('点击【公共服务中心】');
  await tapThere(() => page.getByRole('heading', { name: '城市信息' }).waitFor());
  await tapThere(() => page.getByRole('heading', { name: '企业列表' }).waitFor());
  await backFrom('企业列表');
  await backFrom('城市信息');
  await read('请点击【BOSS亲聘】');
  await tapThere(() => backFrom('BOSS亲聘'));
  await read('交几个朋友吧');
  await tapThere(() => page.getByRole('heading', { name: '好友', exact: true }).waitFor());
  await tapAt(page, 10, 900); // beside the box
  await read('引导已经完成啦');
  await expect.poll(() => guide.has(100)).toBe(true);
  await page.getByRole('button', { name: '排行榜' }).tap();
  await page.getByRole('heading', { name: '胡不斯榜单' }).waitFor();
  expect(errors).toEqual([]);
});

it('puts a player’s first rice on sale with him, and lets the phone’s back lead on afterwards', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { read, tapThere, speech } = follower(phone);
  const player = sandbox.world.cityGame.people.citizen(10001);
  for (const open of [3, 9, 13, 15, 18, 100]) player.guide.delete(open);
  await signIn('13812345678');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await read('回【农场】继续吧');
  await button('仓库').tap();
  await button(/^新米 .*60$/).tap();
  await button('上架').tap();
  await tapThere(() => speech.getByText('产品已经上架成功').waitFor());
  expect(player.house.stock.get(9102)).toBe(0);
  await read('产品已经上架成功');
  await page.getByText('上架新米').first().waitFor();
  // A press while a page is still on its way may lead nowhere; people press again.
  const atHome = () => button('任务').isVisible();
  const press = async () => void ((await atHome()) || (await page.goBack()));
  await expect.poll(() => press().then(atHome), { interval: 2000 }).toBe(true);
  expect(errors).toEqual([]);
});

it('leads from the founding of a farm to the first sale, whatever the player puts off on the way', async () => {
  const phone = await openPhone('', { viewport: { width: 360, height: 640 } });
  const { page, sandbox, signIn, errors } = phone;
  const { read, speech, tapThere } = follower(phone);
  const { arrived, button, ok, tapBuilding } = companiesOf(phone);
  const { accounts, cityGame, clock } = sandbox.world;
  await signIn(phoneNumber);
  await page.getByLabel('昵称').fill('初来乍到');
  const player = cityGame.people.citizen(accounts.byPhone(phoneNumber)!.id);
  for (const done of [1, 17, 2, 10]) player.guide.add(done);
  await ok();

  await arrived();
  await read('回【农场】继续吧');
  await tapBuilding('农场');
  await page.getByRole('dialog').getByRole('button', { name: '农场' }).tap();
  await button('创办公司').tap();
  await tapThere(() => page.getByPlaceholder('请设置名称').waitFor());
  await button('取消').tap();
  await button('创建农场').tap();
  await page.getByPlaceholder('请设置名称').fill('初来农庄');
  await page.getByPlaceholder('请介绍一下你的公司吧！').fill('新米飘香');
  await ok();

  await read('恭喜你完成了商业帝国第一块版图');
  await read('公司资金是怎么流通的');
  await tapThere(() => page.locator('company-finance').getByText('金币').first().waitFor());
  await tapThere(() => speech.getByText('企业的资金和个人资金应该有效隔离').waitFor());
  await read('企业的资金和个人资金应该有效隔离');
  await tapThere(() => speech.getByText('招聘员工').waitFor());
  await read('招聘员工');
  await tapThere(() => page.getByRole('dialog', { name: '聘请员工' }).waitFor());
  await tapThere(() => page.getByRole('dialog', { name: '招聘成功' }).waitFor());
  await tapThere(() => speech.getByText('万事俱备').waitFor());
  await read('万事俱备');
  await tapThere(() => page.getByRole('switch', { name: '种植新米' }).waitFor());
  await tapThere(() => speech.getByText('生产已经开始').waitFor());
  await read('生产已经开始');
  await tapThere(() => speech.getByText('原材料不足时').waitFor());
  await read('原材料不足时');
  await tapThere(() => page.locator('city-game-product-cost').waitFor());

  clock.pass(2 * 60_000);
  await button('返回').last().tap();
  await button(/^收取$/)
    .first()
    .tap();
  await page.getByText('产出：新米*').waitFor();
  await ok();
  await read('产品生产出来后');
  await tapThere(() => button('上架').first().waitFor());
  await tapThere(() => page.getByRole('heading', { name: '出售资源' }).waitFor());
  await tapThere(() => speech.getByText('产品已经上架成功').waitFor());
  await read('产品已经上架成功');
  await page.getByText('上架新米').first().waitFor();
  await button('返回').last().tap();
  await button('概览').tap();
  await button('返回').tap();
  await page.locator('city-game-factory').waitFor({ state: 'detached' });
  expect(errors).toEqual([]);
});
