import { buatPenyusunWebm } from './penyusun';

export interface OpsiPerekam {
  lebar: number;
  tinggi: number;
  fps?: number;
  bitrate?: number;
  /** A key frame every so many frames. */
  kunciTiap?: number;
  codec?: string;
}

export interface PerekamWebm {
  /** The canvas may be drawn on again once this has resolved. */
  tambah(kanvas: CanvasImageSource): Promise<void>;
  readonly bingkai: number;
  selesai(): Promise<Blob>;
}

const ANTREAN_MAKS = 4;
const JEDA_ANTREAN_MS = 2;

/** Encodes canvas frames into a WebM video as fast as the machine allows; their times are counted, not measured. */
export function buatPerekamWebm(opsi: OpsiPerekam): PerekamWebm {
  const { lebar, tinggi, fps = 30, bitrate = 1_500_000, kunciTiap = 60, codec = 'vp09.00.31.08' } = opsi;
  if (typeof VideoEncoder === 'undefined') throw new Error('VideoEncoder tidak tersedia (butuh Chromium 94+)');
  const penyusun = buatPenyusunWebm({ lebar, tinggi, fps, codec: codec.startsWith('vp8') ? 'V_VP8' : 'V_VP9' });
  let galat: Error | null = null;
  let bingkai = 0;

  const penyandi = new VideoEncoder({
    output: penyusun.tambah,
    error(baru) {
      galat = baru;
    },
  });
  penyandi.configure({
    ...{ codec, bitrate, width: lebar, height: tinggi, framerate: fps },
    bitrateMode: 'variable',
    latencyMode: 'quality',
  });

  async function tambah(kanvas: CanvasImageSource) {
    if (galat) throw galat;
    const gambar = new VideoFrame(kanvas, {
      timestamp: Math.round((bingkai * 1e6) / fps),
      duration: Math.round(1e6 / fps),
    });
    try {
      penyandi.encode(gambar, { keyFrame: bingkai % kunciTiap === 0 });
    } finally {
      gambar.close();
    }
    bingkai++;
    while (penyandi.encodeQueueSize > ANTREAN_MAKS) await new Promise((jadi) => setTimeout(jadi, JEDA_ANTREAN_MS));
  }

  async function selesai() {
    // An encoder that has failed is closed, and would only complain of that.
    await penyandi.flush().catch((gagal: Error) => {
      galat ??= gagal;
    });
    if (penyandi.state !== 'closed') penyandi.close();
    if (galat) throw galat;
    return penyusun.selesai();
  }

  return {
    tambah,
    get bingkai() {
      return bingkai;
    },
    selesai,
  };
}
