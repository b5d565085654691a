import type { PageName } from '../../framework/pages';

/** One place in the bar; other pages select a tab by its index there. */
export interface Tab {
  index: number;
  root: PageName;
  title: string;
  icon: string;
}

/** The middle holds the mining tab and is two places wide. */
export const tabs: Tab[] = [
  { index: 0, root: 'HomePage', title: '首页', icon: 'tab-home' },
  { index: 1, root: 'GamePage', title: '游戏', icon: 'tab-game' },
  { index: 2, root: 'MiningPage', title: '挖矿', icon: 'tab-mine' },
  { index: 4, root: 'MyGamePage', title: '我的游戏', icon: 'tab-myGame' },
  { index: 5, root: 'ContactPage', title: '个人', icon: 'tab-contact' },
];
