import { api } from '../../core/api';
import { Failure } from '../../core/rpc/failure';
import { resultOf } from '../../core/rpc/result-of';
import { webAddress } from '../../core/util/web-address';
import { CommonLoading } from '../../framework/common-loading';

/** Opens the page that a game is downloaded from. */
export const downloadGame = (gId: number) =>
  CommonLoading.inst.showLoading('downLoadGame', async () => {
    const { downLoadUrl = '' } = await resultOf(api.game.downLoadGame({ gId }));
    const address = webAddress(downLoadUrl);
    if (!address) throw new Failure('这个游戏还没有下载地址，请稍后再试');
    location.assign(address);
  });
