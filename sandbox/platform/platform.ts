import type { ChcpConfig } from '../../src/core/hotupdate/chcp-help';
import { Uploads } from './pictures/uploads';

/** What belongs to the whole platform. */
export class Platform {
  /** The newest build of the app's web content, as the hot-update address tells it. */
  release: ChcpConfig = {
    release: '10311',
    updateType: 'option',
    description: '修复了一些问题，城市地图更流畅',
    lowestHotVersion: '10300',
    content_url: '/appcode/10311/',
  };
  /** How often the app has said that its user is back. */
  switchBacks = 0;
  readonly uploads = new Uploads();
}
