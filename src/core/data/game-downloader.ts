import { FileTransfer, plugin } from '../device/plugins';

/** One game's package download. The page that starts it sets `status`; others see here that it runs and how far it is. */
export class GameDownloader {
  /** Null until `init()`, and where there is no native file transfer. */
  ft: FileTransfer | null = null;
  status = false;
  /** 0 to 100. */
  progress = 0;

  constructor(readonly gameId: number) {}

  init() {
    const Transfer = plugin('fileTransfer');
    this.ft = Transfer ? new Transfer() : null;
    if (!this.ft) return;
    this.ft.onprogress = ({ lengthComputable, loaded, total }) => {
      const progress = lengthComputable ? Math.round((loaded / total) * 100) : 0;
      if (progress - this.progress < 1) return;
      this.progress = progress;
      if (progress >= 100) this.status = false;
    };
  }
}
