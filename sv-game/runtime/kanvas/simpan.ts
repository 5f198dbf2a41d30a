export interface HasilSimpan {
  file: string;
  bytes: number;
}

/** Saves a made file through the development server; only the media tools and recording scripts do that. */
export async function simpanBerkas(jalur: string, isi: Blob): Promise<HasilSimpan> {
  const jawab = await fetch(`/__simpan/${encodeURIComponent(jalur)}`, { method: 'POST', body: isi });
  if (!jawab.ok) throw new Error(`simpan ${jalur} gagal: ${jawab.status}`);
  return jawab.json();
}

/** The picture of a canvas as a file; null when the browser cannot encode it. */
export const kanvasKeBlob = (kanvas: HTMLCanvasElement, jenis = 'image/webp', mutu = 0.86): Promise<Blob | null> =>
  new Promise((jadi) => kanvas.toBlob(jadi, jenis, mutu));

const JENIS_VIDEO = ['video/webm;codecs=vp9', 'video/webm;codecs=vp8', 'video/webm'];
/** A recorder begins with its first encoded picture, which on a busy computer comes late and of a still canvas never. */
const TUNGGU_MULAI_MS = 40_000;

/** Films a canvas for some seconds. */
export function rekamKanvas(
  kanvas: HTMLCanvasElement,
  detik: number,
  { fps = 30, bitrate = 3_000_000 }: { fps?: number; bitrate?: number } = {},
): Promise<Blob> {
  const mimeType = JENIS_VIDEO.find((jenis) => MediaRecorder.isTypeSupported(jenis));
  const perekam = new MediaRecorder(kanvas.captureStream(fps), { mimeType, videoBitsPerSecond: bitrate });
  const potongan: Blob[] = [];
  perekam.ondataavailable = ({ data }) => {
    if (data.size > 0) potongan.push(data);
  };
  return new Promise((jadi) => {
    perekam.onstop = () => jadi(new Blob(potongan, { type: 'video/webm' }));
    const menyerah = setTimeout(() => perekam.stop(), TUNGGU_MULAI_MS);
    perekam.onstart = () => {
      clearTimeout(menyerah);
      setTimeout(() => perekam.stop(), detik * 1000);
    };
    perekam.start(250);
  });
}
