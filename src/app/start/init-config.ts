import { CommonData } from '../../core/data/common-data';
import { appConfig } from '../../core/settings/app-config';

/** Takes over what the server decides about the settings; without an answer they stay as built. */
export async function initConfig() {
  try {
    const config = await CommonData.inst.commonConfig.getData();
    appConfig.collection_addition = config?.rst?.enshrineGameMultiple ?? appConfig.collection_addition;
  } catch (error) {
    console.error(error);
  }
}
