/** The part of the native file transfer that downloads use. */
export interface FileTransfer {
  onprogress?: (event: { lengthComputable: boolean; loaded: number; total: number }) => void;
  download(
    source: string,
    target: string,
    onSuccess: (entry: unknown) => void,
    onError: (error: unknown) => void,
    trustAllHosts?: boolean,
  ): void;
  abort(): void;
}

/** One game's package download. The page that starts it sets `status`; others see here that it runs and how far it is. */
export class GameDownloader {
  /** Null until `init()`, and where there is no native file transfer. */
  ft: FileTransfer | null = null;
  status = false;
  /** 0 to 100. */
  progress = 0;

  constructor(readonly gameId: number) {}

  init() {
    const { FileTransfer } = globalThis as { FileTransfer?: new () => FileTransfer };
    this.ft = FileTransfer ? new FileTransfer() : null;
    if (!this.ft) return;
    this.ft.onprogress = ({ lengthComputable, loaded, total }) => {
      const progress = lengthComputable ? Math.round((loaded / total) * 100) : 0;
      if (progress - this.progress < 1) return;
      this.progress = progress;
      if (progress >= 100) this.status = false;
    };
  }
}
