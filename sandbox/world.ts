import { Accounts } from './accounts/accounts';
import { CityGame } from './citygame/city-game';
import { Clock } from './clock';
import { Community } from './community/community';
import { Reviews } from './community/reviews';
import { Family } from './invite/family';
import { Guilds } from './guilds/guilds';
import { Messages } from './me/messages';
import { GoodsMarket } from './goods/goods-market';
import { recallOrders } from './goods/past-orders';
import { residentsTrade } from './goods/resident-traders';
import { Packets } from './invite/packets';
import { Withdrawals } from './invite/withdrawals';
import { Rewards } from './invite/rewards';
import { Funding } from './platform/fortune/funding';
import { Turntable } from './platform/fortune/turntable';
import { GameCollections } from './platform/games/game-collections';
import { Chain } from './platform/chain/chain';
import { MoneyOrders } from './platform/wallet/money-orders';
import { GamePacks } from './platform/games/packs';
import { GameAccounts } from './platform/partners/game-accounts';
import { PartnerOrders } from './platform/partners/partner-orders';
import { Areas } from './platform/areas/areas';
import { Auctions } from './platform/auctions/auctions';
import { ChangeAuctions } from './platform/auctions/change-auctions';
import { ShareGifts } from './invite/share-gifts';
import { Platform } from './platform/platform';
import { Tasks } from './platform/tasks/tasks';
import { Vips } from './platform/vip/vip';
import { Wallets } from './platform/wallet/wallets';

/** Everything that the sandbox server knows, in memory. Each feature keeps its own part. */
export class World {
  readonly clock = new Clock();
  readonly accounts = new Accounts();
  readonly platform = new Platform();
  readonly family: Family = new Family(this.clock, this.accounts, id => this.vip.levelOf(id));
  readonly rewards: Rewards = new Rewards(this.clock, this);
  readonly wallets: Wallets = new Wallets(this.clock, this.accounts, this.rewards);
  readonly messages = new Messages(this.clock, this.wallets, this.accounts);
  readonly collections: GameCollections = new GameCollections(this.clock, this);
  readonly vip: Vips = new Vips(this.clock, this.wallets, this.family, id => this.tasks.payGifts(id));
  readonly tasks: Tasks = new Tasks(this.clock, this);
  readonly guilds: Guilds = new Guilds(this.clock, this);
  readonly withdrawals = new Withdrawals(this.clock, this);
  readonly packets = new Packets(this.clock, this);
  readonly packs = new GamePacks(this.clock, this);
  readonly moneyOrders = new MoneyOrders(this.clock, this.wallets);
  readonly gameAccounts = new GameAccounts();
  readonly partnerOrders = new PartnerOrders();
  readonly chain = new Chain(this.clock, this.wallets);
  readonly community = new Community(this.clock);
  readonly reviews = new Reviews(this.clock);
  readonly areas = new Areas(this.clock, this.accounts.all[0], this.wallets);
  readonly auctions: Auctions = new Auctions(this.clock, this);
  readonly change: ChangeAuctions = new ChangeAuctions(this.clock, this);
  readonly shareGifts = new ShareGifts(this.clock, this);
  readonly funding: Funding = new Funding(this.clock, this);
  readonly turntable: Turntable = new Turntable(this.clock, this);
  readonly cityGame = new CityGame(this.clock, this.accounts);
  /** Goods between players; auctions are a book of their own. */
  readonly market: GoodsMarket = new GoodsMarket(this, market => {
    recallOrders(market, this.clock, this.accounts.all[0].id);
    residentsTrade(market, this);
  });
  /** Where the sandbox serves the app. */
  url = '';
}
