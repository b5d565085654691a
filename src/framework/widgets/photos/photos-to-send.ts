import { uploadPicture } from '../../../core/media/upload-picture';
import { Failure } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';

export interface Photo {
  /** Data URL. */
  readonly picture: string;
  state: 'chosen' | 'sending' | 'failed' | 'sent';
  /** The name that the upload server gave it. */
  code?: string;
}

/** Pictures that belong to a text: they stay on the phone until it is sent, and none is left out of it silently. */
export class PhotosToSend {
  readonly all: Photo[] = [];
  private last: Promise<unknown> = Promise.resolve();

  /** `nameFile`: for servers that want a file name. */
  constructor(private readonly nameFile = () => '') {}

  /** With its `code` when the server has it already. */
  add(picture: string, code?: string) {
    this.all.push({ picture, code, state: code ? 'sent' : 'chosen' });
  }
  remove(photo: Photo) {
    this.all.splice(this.all.indexOf(photo), 1);
  }
  /** Sends what the server doesn't have yet, and gives the names of all in their order. Fails while one is missing. */
  async codes(): Promise<string[]> {
    await Promise.all(this.all.map(photo => this.send(photo)));
    return this.all.map(({ code }) => {
      if (!code) throw new Failure('有图片没有上传成功，请重新上传或删除它');
      return code;
    });
  }
  /** One after another: on a weak network several at once would all be late. */
  send(photo: Photo): Promise<void> {
    const sent = this.last.then(() => this.upload(photo));
    this.last = sent;
    return sent;
  }
  private async upload(photo: Photo) {
    if (photo.code || !this.all.includes(photo)) return;
    photo.state = 'sending';
    try {
      photo.code = (await answerOf(uploadPicture(photo.picture, this.nameFile()))).code;
    } catch (error) {
      console.error('picture:', error);
    }
    photo.state = photo.code ? 'sent' : 'failed';
  }
}
