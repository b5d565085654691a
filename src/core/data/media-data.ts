import { api } from '../api';
import type { ImageLink } from '../api/picture';
import { imageUrl } from '../media/picture-data';
import { DataItemBase } from './data-item';

/** An image link with the address of its picture; empty when it has none. */
export type ImageLinkRecord = ImageLink & { url: string };

export class ImageLinksItem extends DataItemBase<ImageLinkRecord[]> {
  override cacheTimeMS = 7_200_000;

  protected async loadData() {
    const { result } = await api.picture.imageLinks({});
    return result?.query?.map(row => ({ ...row, url: imageUrl(row.image) }));
  }
}

class MediaDataService {
  readonly imagelinksItem = new ImageLinksItem();
  readonly imageUrl = imageUrl;

  /** The banners or icons of a group ("homeBanner", "miningIcon" …), or all of them, in the server's order. */
  async imageLinks(groupName?: string): Promise<ImageLinkRecord[]> {
    const links = (await this.imagelinksItem.getData()) ?? [];
    return links.filter(link => !groupName || link.groupName === groupName);
  }
}
export const mediaData = new MediaDataService();
