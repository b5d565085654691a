import { api } from '../../core/api';
import { CommonData } from '../../core/data/common-data';
import { keepLocal, localStorageDefine, readRecord } from '../../core/storage/local-storage';
import { isToday } from '../../core/util/time';

/** Tells the server that a friend's link led here: he gets `HZM` for it, once a day from each phone. */
export async function giveHzmByShare(pageName: string): Promise<void> {
  const inviteCode = localStorageDefine.getInviteCodeStorage();
  if (!CommonData.inst.isShareInto || !inviteCode) return;
  const visits = readRecord<Record<string, number>>('sharePages') ?? {};
  if (isToday(visits[pageName] ?? 0)) return;
  const { error } = await api.view.enterPage({ pageName, inviteCode });
  // a lost visit would cost the friend his gift
  if (!error) keepLocal('sharePages', JSON.stringify({ ...visits, [pageName]: Date.now() }));
}
