import type { Platform } from '@ionic/angular';
import { api } from '../../core/api';
import { DeviceData } from '../../core/data/device-data';
import { UserData } from '../../core/data/user-data';
import { appConfig } from '../../core/settings/app-config';

/** Tells the server that the user is back, perhaps from playing: it credits the time played. */
export function dealGameEventPlatformReady(platform: Platform) {
  void switchBack();
  platform.resume.subscribe(() => {
    if (Date.now() - DeviceData.inst.lastPauseAppTimeMS > appConfig.minPlayGameTimeMS) void switchBack();
  });
}

async function switchBack() {
  const { error } = await api.energy.switchApp({});
  if (error) return console.error('调用切回app接口异常, err:', error.message);
  console.log('切回app接口调用成功');
  await UserData.inst.myGameDetails.setModified().catch((failure: unknown) => console.error(failure));
}
