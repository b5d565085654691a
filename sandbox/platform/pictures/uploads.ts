import { Refusal } from '../../refusal';

/** What players name as their pictures lies here: the server of another address would learn who looks at them, and when. */
export function needOwnPictures(names: (string | undefined)[]) {
  if (names.some(name => name?.includes('://'))) throw new Refusal(1001, '请上传图片');
}

/** The pictures that players have sent, by the name that each got. */
export class Uploads {
  private readonly files = new Map<string, Buffer>();

  keep(data: Buffer, type: string): string {
    const name = `upload-${this.files.size + 1}.${type}`;
    this.files.set(name, data);
    return name;
  }
  /** By its address ("/imgs/imgManger/…"). */
  at(pathname: string): Buffer | undefined {
    return this.files.get(pathname.replace('/imgs/imgManger/', ''));
  }
}
