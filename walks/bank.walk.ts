/*
 * Plays the bank business of the city game from both sides: as a customer who saves, withdraws,
 * transfers and borrows, and as the owner who grants loans and sets rates. The pages are worked by
 * touch, and the stock and accounts in the sandbox's world are compared with what they show. Some
 * walks change fees or loan terms in the world while a page still shows the old ones, since such
 * an offer must be refused and shown anew. The amounts build on each other, so changing one shifts
 * the later figures.
 */
import { expect, it } from 'vitest';
import { companiesOf } from './companies';
import { usePhones } from './phone';

const openPhone = usePhones();
const dayMS = 24 * 3_600_000;

it('saves at a bank, draws some of it, and sends some to a friend’s card; warehouse, card and header agree', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { arrived, button, ok } = companiesOf(phone);
  const { banks, people } = sandbox.world.cityGame;
  const [first, second] = sandbox.world.accounts.all;
  // What the player has to spend is item 1 in the stock of the house. It is read anew at each
  // call.
  const own = () => people.citizen(first.id).house.stock.get(1)!;
  await signIn(first.phone);
  await arrived();
  await button('仓库').tap();
  await page.locator('footer').getByRole('button', { name: '银行' }).tap();

  // Her cards show themselves; the banks stand beside them, the one that pays most first.
  await page.locator('bank-card').first().waitFor();
  await button('银行列表').tap();
  await button('利率').tap();
  const best = page.locator('.bank').first();
  await best.filter({ hasText: '知意银行' }).waitFor();
  const before = own();
  const box = (name: string) => page.getByRole('dialog', { name });
  await best.getByRole('button', { name: '存款' }).tap();
  await box('存款').getByText(String(before)).waitFor();
  // One more than the player owns, so the deposit must be refused.
  await page.getByLabel('存款金额').fill(String(before + 1));
  await box('存款').getByRole('button', { name: '存款' }).tap();
  await page.getByText('个人资金不足').waitFor();
  await ok();
  await page.getByLabel('存款金额').fill('300');
  await box('存款').getByRole('button', { name: '存款' }).dblclick();
  await page.getByText('操作成功！').waitFor();
  await ok();
  // Two taps, but only one deposit of 300.
  expect(own()).toBe(before - 300);

  await button('银行卡').tap();
  const card = page.locator('bank-card', { hasText: '知意银行' });
  // The buttons for a card are in the element right after it, not in the card itself.
  const deals = page.locator('bank-card:has-text("知意银行") + .deals');
  // The card then goes from 803 to 703 by the withdrawal, and to 602 by a transfer of 100 with a
  // fee of 1.
  await card.getByText('803').waitFor();
  await deals.getByRole('button', { name: '取款' }).tap();
  await page.getByLabel('取款金额').fill('100');
  await box('取款').getByRole('button', { name: '取款' }).tap();
  await page.getByText('操作成功！').waitFor();
  await ok();

  // The friend's account is looked for in all open banks. It is with another bank, which is why
  // the page speaks of a transfer between banks and asks a fee.
  const friends = banks.open.flatMap(({ accounts }) => accounts).find(({ userId }) => userId === second.id)!;
  const had = friends.justSaved;
  await deals.getByRole('button', { name: '转账' }).tap();
  const number = page.getByLabel('转账账户');
  // Puts a blank after every four digits except at the end, as people copy card numbers: 12345678
  // becomes 1234 5678. The page must still find the owner.
  await number.fill(friends.cardNumber.replace(/(.{4})(?=.)/g, '$1 '));
  await page.getByText(`对方账户名称： ${second.nickName}`).waitFor();
  await page.getByLabel('转账金额').fill('100');
  await page.getByText('0.5 当前为跨行转账').waitFor();
  // A slip of the finger: nobody gets it.
  await number.fill(friends.cardNumber.slice(0, 15));
  await box('转账').getByRole('button', { name: '转账' }).tap();
  await page.getByText('输入的银行卡号错误').waitFor();
  await ok();
  await number.fill(friends.cardNumber);
  await page.getByText(`对方账户名称： ${second.nickName}`).waitFor();
  // The fee rises to 1% behind the open page, which still says 0.5. The first tap must therefore
  // move no money and only tell the new price, 100 × 0.01 = 1; the second one accepts it.
  banks.open.find(({ company }) => company.name === '知意银行')!.setFees({ crossBankTransferFeeRate: 0.01 });
  await box('转账').getByRole('button', { name: '转账' }).tap();
  await page.getByText('价格已变为1钻石（手续费）').waitFor();
  await ok();
  await page.getByText('1 当前为跨行转账').waitFor();
  await box('转账').getByRole('button', { name: '转账' }).tap();
  await page.getByText('转账成功').waitFor();
  await ok();
  // The friend gets the full 100, as the fee is charged to the sender.
  expect(friends.justSaved - had).toBe(100);
  await card.getByText('602', { exact: true }).waitFor();
  await card.getByRole('button', { name: '资金记录' }).tap();
  await page.getByText(`向${second.nickName}（`).waitFor();
  await page.getByText('取出 100 钻石').waitFor();

  // Waits for each page's heading before the next step back, so that no tap hits a page on its way
  // out.
  for (const title of ['储蓄业务', '仓库']) {
    await button('返回').last().tap();
    await page.getByRole('heading', { name: title, exact: true }).waitFor();
  }
  await button('返回').last().tap();
  const purse = page.locator('page-city-game-home .pill');
  // 300 went into the bank and 100 came back, so the header must show 200 less than at first. The
  // transfer was paid from the card.
  await purse.filter({ hasText: String(before - 200) }).waitFor();
  expect(errors).toEqual([]);
});

it('asks for a loan as a chairman and grants it as a bank’s owner, until it is paid back', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, enter, ok } = companiesOf(phone);
  const { cityGame } = sandbox.world;
  await signIn('13812345678');
  await enter('Lv.3 农场');
  await button('财务部').tap();
  await button(/^贷款$/).tap();
  await page.getByLabel('贷款金额').fill('300');
  // Just above the highest rate, which is refused; 10 is accepted next.
  await page.getByLabel('总利率').fill('10.5');
  await button('申请贷款').tap();
  await page.getByText('超出最大总利率').waitFor();
  await ok();
  await page.getByLabel('总利率').fill('10');
  // The second tap must not withdraw what the first one has asked for.
  await button('申请贷款').dblclick();
  await page.getByText('提交申请成功').waitFor();
  await ok();
  await button('取消申请').waitFor();
  expect(await page.getByLabel('贷款金额').isDisabled()).toBe(true);
  await button('返回').last().tap();
  await button('返回').last().tap();

  await enter('银行');
  await button('银行业务').tap();
  await button('贷款业务').tap();
  const loan = page.locator('cg-loan-item', { hasText: '知意农庄' });
  const request = loan.filter({ hasText: '申请中' });
  await request.getByRole('button', { name: '抵押详情' }).tap();
  await page.getByRole('dialog', { name: '资产抵押' }).getByText('原木').waitFor();
  await button('关闭').last().tap();
  const farm = cityGame.companies.all.find(({ name }) => name === '知意农庄')!;
  const before = farm.house.stock.get(1) ?? 0;
  // Asked for anew on other terms, it isn't granted on those unseen.
  cityGame.loans.cancel(farm);
  // Asks for 300 over 7 days at 10%. The owner's page still has the earlier request, so granting
  // it must fail and pay out nothing.
  cityGame.loans.request(farm, 300, 7, 0.1);
  await request.getByRole('button', { name: '放贷' }).tap();
  await page.getByText('放贷失败！贷款条件已经变化').waitFor();
  await ok();
  expect(farm.house.stock.get(1) ?? 0).toBe(before);
  // The refusal must also have brought the new terms onto the page, or the owner would agree to
  // them unseen after all.
  await request.getByText('7天').waitFor();
  await request.getByRole('button', { name: '调查公司' }).tap();
  // A request alone doesn't count as a loan yet: the company still has no lending bank.
  await page.getByText('放款银行：无').waitFor();
  await button('返回').last().tap();
  await request.getByRole('button', { name: '放贷' }).tap();
  await page.getByText('放贷成功').waitFor();
  await ok();
  expect(farm.house.stock.get(1)).toBe(before + 300);
  await request.waitFor({ state: 'detached' });
  await button('放贷列表').tap();
  await loan.getByText('贷款中').waitFor();

  for (let pages = 0; pages < 2; pages++) await button('返回').last().tap();
  await enter('Lv.3 农场');
  await button('财务部').tap();
  // The interest is 300 × 0.1 = 30, so 330 will be taken when the loan falls due.
  await page.locator('company-debts', { hasText: '300' }).getByText('自动还款，另付利息 30').waitFor();
  // Pays into the company from its finance page. The first ok() confirms the amount, the second
  // closes the message.
  const put = async (amount: string) => {
    await page.locator('[data-control="deposit-1"]').tap();
    await page.getByLabel('金额').fill(amount);
    await ok();
    await page.getByText('注入资金成功').waitFor();
    await ok();
  };
  // The loan alone can't cover its own interest. This makes sure that the farm holds at least the
  // 330.
  await put('60');
  // It falls due while she looks at the company; the next figures know.
  sandbox.world.clock.pass(7 * dayMS);
  // Any payment brings fresh figures from the server, and with them the news that the debt is
  // gone.
  await put('1');
  await page.getByText('银行债务').waitFor({ state: 'detached' });
  // 300 borrowed and 61 paid in, less 330 paid back, leaves 31 more than before the loan.
  expect(farm.house.stock.get(1)).toBe(before + 31);
  await button('返回').last().tap();
  // Nothing of what the week has brought may come between a slow machine and the bank's business.
  for (const company of cityGame.companies.all)
    Object.assign(company, { storyId: 0, rentEndTimeS: company.rentEndTimeS + (7 * dayMS) / 1000 });

  await enter('银行');
  await button('银行业务').tap();
  await button('贷款业务').tap();
  await button('放贷列表').tap();
  await loan.getByText('已完成').waitFor();
  expect(errors).toEqual([]);
});

it('sets a bank’s interest for tomorrow and its fee for now, and customers see both', async () => {
  const phone = await openPhone();
  const { page, signIn, errors } = phone;
  const { button, enter, ok } = companiesOf(phone);
  await signIn('13812345678');
  // Changes the value in the row with these words. It doesn't wait for an outcome, since the value
  // may be refused.
  const set = async (row: string, rate: string) => {
    await page.locator('.line', { hasText: row }).getByRole('button', { name: '修改' }).tap();
    await page.getByRole('dialog').getByRole('textbox').fill(rate);
    await ok();
  };
  await enter('银行');
  await button('银行业务').tap();
  await button('储蓄业务').tap();
  // Three decimals are one too many. The box stays open after the refusal, so the next value goes
  // into the same field.
  await set('当前利率', '0.125');
  await page.getByText('请设置不超过两位小数的数值').waitFor();
  await ok();
  // Emptied first, because insertText adds to what is there. The Chinese full stop must be read as
  // a decimal point, giving 0.25.
  await page.getByRole('dialog').getByRole('textbox').fill('');
  await page.keyboard.insertText('0。25'); // as Chinese keyboards have it
  await ok();
  await page.getByText('设置成功').waitFor();
  await ok();
  // The interest waits for the next period, whereas the transfer fee set below holds at once.
  await page.getByText('下期利率调整至0.25%').waitFor();
  await button('返回').last().tap();
  await button('转账业务').tap();
  await set('跨行转账手续费', '0.3');
  await page.getByText('设置成功').waitFor();
  await ok();
  for (let pages = 0; pages < 2; pages++) await button('返回').last().tap();

  // From here on the owner looks at the bank as a customer does, coming in by way of the
  // warehouse.
  await button('仓库').tap();
  await page.locator('footer').getByRole('button', { name: '银行' }).tap();
  await page.getByText('新利率0.25%，还有').waitFor();
  await button('银行列表').tap();
  await page.locator('.bank', { hasText: '知意银行' }).getByText('跨行转账手续费：0.3%').waitFor();
  expect(errors).toEqual([]);
});
